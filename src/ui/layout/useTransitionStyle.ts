import type { TextStyle } from 'react-native';
import { cubicBezier, type linear, useReducedMotion } from 'react-native-reanimated';

export const EASE_IN = cubicBezier(0.42, 0, 1, 1);

/**
 * A style that animates changes of the named properties. With the system's reduced motion setting
 * they change at once.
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
