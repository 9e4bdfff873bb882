import { useCallback, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { subscribeToNetworkState } from '@/platform/device/network';
import { Colors } from '../theme/colors';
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

  // A screen reader tells what comes into a place that it knows already.
  return (
    <View aria-live="polite" style={styles.container}>
      {isNoticeShown && (
        <Animated.View entering={FadeInUp.duration(250)} exiting={FadeOutUp.duration(200)}>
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
        </Animated.View>
      )}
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
    boxShadow: '5px 5px 20px rgba(0, 0, 0, 0.6)',
  },
});
