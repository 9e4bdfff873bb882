import { type Ref, useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

/** What the players read of a Lottie file. */
export interface LottieAnimation {
  v: string;
  /** Frames a second, the first frame and the one after the last. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
}

export interface LottiePlayerHandle {
  play: () => void;
}

export interface LottiePlayerProps {
  source: LottieAnimation;
  autoPlay?: boolean;
  loop?: boolean;
  resizeMode?: 'contain' | 'cover';
  /** How long one run lasts, in milliseconds; the file's own length when absent. */
  duration?: number;
  /** Called after the one run of an animation that does not loop. */
  onEnd?: () => void;
  /** The movement itself says something, such as that work goes on: less motion does not stop it. */
  isMeaningful?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<LottiePlayerHandle>;
}

export function lengthOf({ fr, ip, op }: LottieAnimation): number {
  return ((op - ip) / fr) * 1000;
}

/**
 * Tells whether to show a still picture, for a customer who asked the system for less motion. The
 * picture stays as long as the animation would have run, so that what waits for its end still does.
 */
export function useStillPicture({
  source,
  loop,
  duration = lengthOf(source),
  onEnd,
  isMeaningful,
}: LottiePlayerProps): boolean {
  const isStill = useReducedMotion() && !isMeaningful;
  const reportEnd = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    if (!isStill || loop) return;
    const timer = setTimeout(() => reportEnd(), duration);
    return () => clearTimeout(timer);
  }, [isStill, loop, duration]);
  return isStill;
}
