import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { setupPushNotificationsListener } from '@/analytics/engagement/push/pushNotifications';
import { IS_IOS, SPLASH_DURATION } from '@/platform/constants';
import { requestTrackingPermission } from '@/platform/device/trackingPermission';
import type { LottieAnimation } from '@/platform/lottie/lottie';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { LOG } from '@/state/log/logger';
import { Styles, useTheme } from '@/ui/theme';
import { loadSplash } from './loadSplash';

/** Extra time before the splash ends without `onEnd`: the player pauses in a hidden browser tab. */
const PLAYER_GRACE_MS = 1000;

/** Requests the App Tracking Transparency permission on iOS; does nothing on Android. */
export async function requestPermissionTransparency(): Promise<string | undefined> {
  return IS_IOS ? requestTrackingPermission() : undefined;
}

let stopListening: (() => void) | undefined;

/** Android may start the app again in the same process; each tap must still be handled once. */
function listenToPushNotifications(): void {
  stopListening?.();
  stopListening = setupPushNotificationsListener();
}

/** Delayed until the first screen has rendered, so that the fade reveals no blank view. */
const exitAnimation = FadeOut.delay(120).duration(200);

interface SplashAnimationProps {
  onFinish: (isFinished: boolean) => void;
}

export function SplashAnimation({ onFinish }: SplashAnimationProps) {
  const { colors } = useTheme();
  const [source, setSource] = useState<LottieAnimation>();
  const isFinished = useRef(false);

  const finish = async () => {
    if (isFinished.current) return;
    isFinished.current = true;
    try {
      await requestPermissionTransparency();
    } catch (error) {
      LOG.warn('The tracking permission could not be requested', error);
    }
    onFinish(true);
    listenToPushNotifications();
  };
  const finishOnTimeout = useEffectEvent(finish);

  useEffect(() => {
    const timer = setTimeout(() => void loadSplash().then(setSource), 0);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (!source) return;
    const timer = setTimeout(() => void finishOnTimeout(), SPLASH_DURATION + PLAYER_GRACE_MS);
    return () => clearTimeout(timer);
  }, [source]);

  return (
    <Animated.View
      exiting={exitAnimation}
      style={[Styles.absoluteFillZIndex1, { backgroundColor: colors.accentPrimary600 }]}
    >
      {source && (
        <>
          <StatusBar hidden />
          <LottiePlayer
            source={source}
            autoPlay
            resizeMode="cover"
            duration={SPLASH_DURATION}
            onEnd={() => void finish()}
            style={Styles.flex1}
          />
        </>
      )}
    </Animated.View>
  );
}
