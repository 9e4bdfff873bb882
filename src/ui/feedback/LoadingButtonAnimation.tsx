import { memo, useEffect, useRef } from 'react';
import loading from '@/assets/animations/loading.json';
import type { LottiePlayerHandle } from '@/platform/lottie/lottie';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { styles } from './loaderStyles';

const RESTART_DELAY = 100;

/** The loader that a button shows in place of its label. */
export const LoadingButtonAnimation = memo(function LoadingButtonAnimation() {
  const player = useRef<LottiePlayerHandle>(null);

  // A player that appears in the middle of a transition may miss its automatic start.
  useEffect(
    () => runAfterInteractions(() => setTimeout(() => player.current?.play(), RESTART_DELAY)),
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
