import LottieView from 'lottie-react-native';
import { useImperativeHandle, useRef } from 'react';
import { type LottiePlayerProps, durationMsOf, useStillFrame } from './lottie';

/** Plays a Lottie animation. */
export function LottiePlayer(props: LottiePlayerProps) {
  const { source, autoPlay = false, loop = false, resizeMode = 'contain', duration } = props;
  const player = useRef<LottieView>(null);
  const isStill = useStillFrame(props);

  useImperativeHandle(props.ref, () => ({
    play: () => {
      if (!isStill) player.current?.play();
    },
  }));

  return (
    <LottieView
      ref={player}
      source={source}
      autoPlay={autoPlay && !isStill}
      loop={loop}
      resizeMode={resizeMode}
      // Not `duration`: the library rounds the speed that it derives from it to a whole number.
      speed={duration ? durationMsOf(source) / duration : 1}
      {...(isStill && { progress: loop ? 0 : 1 })}
      onAnimationFinish={(isCancelled) => {
        if (!isCancelled) props.onEnd?.();
      }}
      onAnimationFailure={() => props.onEnd?.()}
      style={props.style}
    />
  );
}
