import { memo, useEffect, useRef } from 'react';
import loading from '@/assets/animations/loading.json';
import type { LottiePlayerHandle } from '@/platform/lottie/lottie';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { styles } from './loaderStyles';

const RESTART_DELAY_MS = 100;

/** The loader that a button shows in place of its label. */
export const LoadingButtonAnimation = memo(function LoadingButtonAnimation() {
  const player = useRef<LottiePlayerHandle>(null);

  // `autoPlay` can fail when the player mounts during a screen transition.
  useEffect(
    () => runAfterInteractions(() => setTimeout(() => player.current?.play(), RESTART_DELAY_MS)),
    [],
  );

  return (
    <LottiePlayer
      ref={player}
      source={loading}
      autoPlay
      loop
      isMeaningful
      resizeMode="cover"
      style={styles.loadingButtoncontainer}
    />
  );
});
