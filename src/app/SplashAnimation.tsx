import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { IS_IOS, SPLASH_DURATION } from '@/platform/constants';
import { requestTrackingPermission } from '@/platform/device/trackingPermission';
import type { LottieAnimation } from '@/platform/lottie/lottie';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { LOG } from '@/state/log/logger';
import { Styles, useTheme } from '@/ui/theme';
import { loadSplash } from './loadSplash';
import { setupPushNotificationsListener } from './pushNotifications';

/** How much longer than planned the player may take; it stands still in a browser's hidden tab. */
const GRACE = 1000;

/** An iPhone's owner decides once whether the app may track; other phones have no such question. */
export async function requestPermissionTransparency(): Promise<string | undefined> {
  return IS_IOS ? requestTrackingPermission() : undefined;
}

/** Waits for the first screen to stand under it, so that nothing but that shines through. */
const leaving = FadeOut.delay(120).duration(200);

interface SplashAnimationProps {
  onFinish: (isFinished: boolean) => void;
}

export function SplashAnimation({ onFinish }: SplashAnimationProps) {
  const { colors } = useTheme();
  const [source, setSource] = useState<LottieAnimation>();
  const isOver = useRef(false);

  const finish = async () => {
    if (isOver.current) return;
    isOver.current = true;
    try {
      await requestPermissionTransparency();
    } catch (error) {
      LOG.warn('The tracking permission could not be requested', error);
    }
    onFinish(true);
    setupPushNotificationsListener();
  };
  const giveUp = useEffectEvent(finish);

  useEffect(() => {
    const timer = setTimeout(() => void loadSplash().then(setSource), 0);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (!source) return;
    const timer = setTimeout(() => void giveUp(), SPLASH_DURATION + GRACE);
    return () => clearTimeout(timer);
  }, [source]);

  return (
    <Animated.View
      exiting={leaving}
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
