import { useEffect, useEffectEvent, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type WithTimingConfig,
} from 'react-native-reanimated';

export const COLLAPSED = 'collapsed';
export const EXPANDED = 'expanded';
type ExpandableState = typeof COLLAPSED | typeof EXPANDED;

/** In milliseconds. */
const DEFAULT_DURATION = 250;
const EASE_OUT = Easing.bezier(0, 0, 0.58, 1);

export interface ExpandableConfig {
  collapsedHeight?: number;
  duration?: number;
  easing?: WithTimingConfig['easing'];
  /** "UP" puts the content above the toggle row, "DOWN" below it. */
  direction?: 'UP' | 'DOWN';
  /** Also called after the first render. */
  onChange?: (state: ExpandableState) => void;
}

/** The state and the height animation of a box that clips its content while collapsed. */
export function useExpandable(config?: ExpandableConfig) {
  const { collapsedHeight = 0, duration = DEFAULT_DURATION, easing = EASE_OUT } = config ?? {};
  const [height, setHeight] = useState(0);
  const [state, setState] = useState<ExpandableState>(COLLAPSED);
  const boxHeight = useSharedValue(collapsedHeight);
  const animatedStyle = useAnimatedStyle(() => ({ height: boxHeight.get() }), [boxHeight]);

  useEffect(() => {
    const target = state === EXPANDED ? height : collapsedHeight;
    const room = state === EXPANDED ? boxHeight.get() : collapsedHeight;
    // Content shorter than its box leaves no gap, not even for the length of an animation.
    boxHeight.set(height > 0 && height < room ? height : withTiming(target, { duration, easing }));
  }, [boxHeight, state, height, collapsedHeight, duration, easing]);

  const report = useEffectEvent(() => config?.onChange?.(state));
  useEffect(() => report(), [state]);

  return {
    onLayout: (event: LayoutChangeEvent) => setHeight(event.nativeEvent.layout.height),
    onPress: () => setState((current) => (current === COLLAPSED ? EXPANDED : COLLAPSED)),
    animatedStyle,
    height,
    state,
  };
}
