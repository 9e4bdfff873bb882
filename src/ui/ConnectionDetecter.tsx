import { useCallback, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { subscribeToNetworkState } from '@/platform/network';
import { Colors } from './theme/colors';
import { Toast } from './Toast';
import { ToastIcon } from './ToastIcon';

/** Short gaps, in a lift or between two networks, are no news. */
const PATIENCE = 3500;

/** Floats a notice above every screen for as long as the phone has no network. */
export function ConnectionDetecter() {
  const { formatMessage } = useIntl();
  const [isConnected, setConnected] = useState<boolean | null>(null);
  const [isNoticeShown, setNoticeShown] = useState(false);
  const hideNotice = useCallback(() => setNoticeShown(false), []);

  useEffect(() => subscribeToNetworkState((state) => setConnected(state.isConnected)), []);
  useEffect(() => {
    const timer = setTimeout(() => setNoticeShown(!isConnected), PATIENCE);
    return () => clearTimeout(timer);
  }, [isConnected]);

  if (!isNoticeShown) return null;
  return (
    <View style={styles.container}>
      <Toast
        visible
        iconName={ToastIcon.notificationNoConnection}
        text={formatMessage({
          id: 'iKIQ8P',
          defaultMessage: "We can't reach a network. Please check your connection.",
        })}
        shouldShowX
        handleClose={hideNotice}
        containerStyle={styles.notice}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    top: 80,
    zIndex: 1000,
    width: '90%',
    alignSelf: 'center',
    justifyContent: 'flex-start',
    paddingVertical: '2%',
    pointerEvents: 'box-none',
  },
  notice: {
    backgroundColor: Colors.systemError100,
    borderWidth: 0,
    shadowColor: '#000',
    shadowOffset: { width: 5, height: 5 },
    shadowOpacity: 0.6,
    shadowRadius: 10,
    elevation: 23,
  },
});
