import type { TextStyle } from 'react-native';
import { cubicBezier, type linear, useReducedMotion } from 'react-native-reanimated';

export const EASE_IN = cubicBezier(0.42, 0, 1, 1);

/**
 * Under this style the named properties move to each new value instead of jumping there; for a
 * customer who asked the system for less motion they jump.
 */
export function useTransitionStyle<Property extends keyof TextStyle>(
  transitionProperty: Property | Property[],
  transitionDuration: number,
  transitionTimingFunction: ReturnType<typeof cubicBezier | typeof linear>,
) {
  const isReduced = useReducedMotion();
  return {
    transitionProperty,
    transitionDuration: isReduced ? 0 : transitionDuration,
    transitionTimingFunction,
  };
}
