import { useEffect, useEffectEvent, useRef } from 'react';
import { StatusBar } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { setupPushNotificationsListener } from '@/analytics/engagement/push/pushNotifications';
import { useLoaded } from '@/lib/useLoaded';
import { IS_IOS, SPLASH_DURATION } from '@/platform/constants';
import { requestTrackingPermission } from '@/platform/device/trackingPermission';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { LOG } from '@/state/log/logger';
import { Colors, Styles } from '@/ui/theme';
import { loadSplash } from './loadSplash';

/** Extra time before the splash ends without `onEnd`: the player pauses in a hidden browser tab. */
const PLAYER_GRACE_MS = 1000;

/** Requests the App Tracking Transparency permission on iOS; does nothing on Android. */
export async function requestPermissionTransparency(): Promise<string | undefined> {
  return IS_IOS ? requestTrackingPermission() : undefined;
}

/** Resolves once the customer has answered. */
async function askForTracking(): Promise<void> {
  try {
    await requestPermissionTransparency();
  } catch (error) {
    LOG.warn('The tracking permission could not be requested', error);
  }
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
  const source = useLoaded(loadSplash);
  const isFinished = useRef(false);

  const finish = () => {
    if (isFinished.current) return;
    isFinished.current = true;
    // oxlint-disable-next-line app/no-step-after-response -- nobody can leave the splash
    void askForTracking().then(() => {
      onFinish(true);
      listenToPushNotifications();
    });
  };
  const finishOnTimeout = useEffectEvent(finish);

  useEffect(() => {
    if (!source) return;
    const timer = setTimeout(() => finishOnTimeout(), SPLASH_DURATION + PLAYER_GRACE_MS);
    return () => clearTimeout(timer);
  }, [source]);

  return (
    <Animated.View
      exiting={exitAnimation}
      style={[Styles.absoluteFillZIndex1, { backgroundColor: Colors.accentPrimary600 }]}
    >
      {source && (
        <>
          <StatusBar hidden />
          <LottiePlayer
            source={source}
            autoPlay
            resizeMode="cover"
            duration={SPLASH_DURATION}
            onEnd={finish}
            style={Styles.flex1}
          />
        </>
      )}
    </Animated.View>
  );
}
