import type { AnimationItem } from 'lottie-web';
import { type ComponentRef, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { type LottiePlayerProps, lengthOf, useStillPicture } from './lottie';

/** Plays a Lottie animation; the player is fetched when the first one shows. */
export function LottiePlayer(props: LottiePlayerProps) {
  const { source, autoPlay = false, loop = false, resizeMode = 'contain', duration } = props;
  const box = useRef<ComponentRef<typeof View>>(null);
  const animation = useRef<AnimationItem>(null);
  const isStill = useStillPicture(props);
  const reportEnd = useEffectEvent(() => props.onEnd?.());

  useImperativeHandle(props.ref, () => ({
    play: () => {
      if (!isStill) animation.current?.play();
    },
  }));

  useEffect(() => {
    let isGone = false;
    const frame = box.current as unknown as HTMLElement;
    const stage = document.createElement('div');
    stage.style.height = '100%';
    const start = async () => {
      const { default: lottie } = await import('lottie-web/build/player/lottie_light');
      if (isGone) return;
      frame.replaceChildren(stage);
      const item = lottie.loadAnimation({
        container: stage,
        animationData: source,
        renderer: 'svg',
        loop,
        autoplay: autoPlay && !isStill,
        rendererSettings: {
          preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet',
        },
      });
      animation.current = item;
      if (duration) item.setSpeed(lengthOf(source) / duration);
      if (isStill && !loop) item.goToAndStop(source.op - source.ip - 1, true);
      item.addEventListener('complete', () => reportEnd());
    };
    // Without its player an animation is over at once, so that nothing waits for it in vain.
    start().catch(() => {
      if (!isGone) reportEnd();
    });
    return () => {
      isGone = true;
      // The player empties its stage, but what leaves the screen may still be fading.
      frame.replaceChildren(...stage.childNodes);
      animation.current?.destroy();
      animation.current = null;
    };
  }, [source, autoPlay, loop, resizeMode, duration, isStill]);

  return <View ref={box} style={props.style} />;
}
