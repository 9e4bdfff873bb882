import type { AnimationItem } from 'lottie-web';
import { type ComponentRef, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { type LottiePlayerProps, durationMsOf, useStillFrame } from './lottie';

/** Plays a Lottie animation; the player library is loaded on first use. */
export function LottiePlayer(props: LottiePlayerProps) {
  const { source, autoPlay = false, loop = false, resizeMode = 'contain', duration } = props;
  const box = useRef<ComponentRef<typeof View>>(null);
  const animation = useRef<AnimationItem>(null);
  const isStill = useStillFrame(props);
  const reportEnd = useEffectEvent(() => props.onEnd?.());

  useImperativeHandle(props.ref, () => ({
    play: () => {
      if (!isStill) animation.current?.play();
    },
  }));

  useEffect(() => {
    let isUnmounted = false;
    const frame = box.current as unknown as HTMLElement;
    const container = document.createElement('div');
    container.style.height = '100%';
    const start = async () => {
      const { default: lottie } = await import('lottie-web/build/player/lottie_light');
      if (isUnmounted) return;
      frame.replaceChildren(container);
      const item = lottie.loadAnimation({
        container,
        animationData: source,
        renderer: 'svg',
        loop,
        autoplay: autoPlay && !isStill,
        rendererSettings: {
          preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet',
        },
      });
      animation.current = item;
      if (duration) item.setSpeed(durationMsOf(source) / duration);
      if (isStill && !loop) item.goToAndStop(source.op - source.ip - 1, true);
      item.addEventListener('complete', () => reportEnd());
    };
    // If the player fails to load, report the end so that callers do not wait for ever.
    start().catch(() => {
      if (!isUnmounted) reportEnd();
    });
    return () => {
      isUnmounted = true;
      // `destroy` empties the container; keep the last frame for exit animations.
      frame.replaceChildren(...container.childNodes);
      animation.current?.destroy();
      animation.current = null;
    };
  }, [source, autoPlay, loop, resizeMode, duration, isStill]);

  return <View ref={box} style={props.style} />;
}
