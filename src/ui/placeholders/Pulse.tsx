import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

interface PulseProps {
  isOn?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades a skeleton's shapes in and out, and hides them from screen readers. */
export function Pulse({ isOn = true, style, children }: PulseProps) {
  const isReduced = useReducedMotion();
  return (
    <Animated.View aria-hidden style={[isOn && !isReduced && pulse, style]}>
      {children}
    </Animated.View>
  );
}

const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;
