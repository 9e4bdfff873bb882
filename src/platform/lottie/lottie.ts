import { type Ref, useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

/** The fields of a Lottie file that the players use. */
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
  /** The animation carries information, as a spinner does, so it plays even with reduced motion. */
  isMeaningful?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<LottiePlayerHandle>;
}

export function durationMsOf({ fr, ip, op }: LottieAnimation): number {
  return ((op - ip) / fr) * 1000;
}

/**
 * Whether to show a still frame because of the reduced-motion setting. `onEnd` still fires after
 * the animation's duration, so callers keep their timing.
 */
export function useStillFrame({
  source,
  loop,
  duration = durationMsOf(source),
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
