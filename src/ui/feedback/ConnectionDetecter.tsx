import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { useText } from '@/i18n/useText';
import { subscribeToNetworkState } from '@/platform/device/network';
import { Toast } from './Toast';
import { ToastIcon } from './ToastIcon';

/** Shorter outages, such as a switch between networks, show no notice. */
const OFFLINE_NOTICE_DELAY_MS = 3500;

/** Floats a notice above every screen for as long as the phone has no network. */
export function ConnectionDetecter() {
  const t = useText();
  const [isConnected, setConnected] = useState<boolean | null>(null);
  const [isNoticeShown, setNoticeShown] = useState(false);

  useEffect(() => subscribeToNetworkState((state) => setConnected(state.isConnected)), []);
  useEffect(() => {
    const timer = setTimeout(() => setNoticeShown(!isConnected), OFFLINE_NOTICE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isConnected]);

  return (
    <View style={styles.container}>
      {isNoticeShown && (
        <Animated.View entering={FadeInUp.duration(250)} exiting={FadeOutUp.duration(200)}>
          <Toast
            kind="error"
            visible
            iconName={ToastIcon.notificationNoConnection}
            text={t("We can't reach a network. Please check your connection.")}
            shouldShowX
            handleClose={() => setNoticeShown(false)}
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
  notice: { boxShadow: '5px 5px 20px rgba(0, 0, 0, 0.6)' },
});
