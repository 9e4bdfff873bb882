import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useTheme } from '../theme/theme';

export interface Bone {
  x: number;
  y: number;
  width: number | '100%';
  height: number | '100%';
  radius?: number;
}

interface SkeletonProps {
  bones: readonly Bone[];
  /** Makes the shapes pulse. */
  isAnimated?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Grey shapes where content will be. */
export function Skeleton({ bones, isAnimated = false, style }: SkeletonProps) {
  const { colors } = useTheme();
  const isReduced = useReducedMotion();
  // The pulse lowers the opacity, so it starts from a darker colour.
  const backgroundColor = isAnimated ? colors.accentSecondary100 : colors.placeholder;
  return (
    <Animated.View
      aria-hidden
      style={[StyleSheet.absoluteFill, isAnimated && !isReduced && pulse, style]}
    >
      {bones.map(({ x, y, width, height, radius }) => (
        <View
          key={`${x} ${y}`}
          style={{
            position: 'absolute',
            left: x,
            top: y,
            width,
            height,
            borderRadius: radius,
            backgroundColor,
          }}
        />
      ))}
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
