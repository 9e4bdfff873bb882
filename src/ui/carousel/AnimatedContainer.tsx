import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  type DerivedValue,
  interpolate,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { type AnchorPoint, type Size, withAnchorPoint } from './withAnchorPoint';

const TOP_RIGHT = { x: 1, y: 0 };
const NO_SIZE = { width: 0, height: 0 };

export interface AnimatedContainerProps {
  children?: ReactNode;
  /** 0 while the carousel item is snapped, -1 or 1 when it is one place away. */
  animationValue: DerivedValue<number>;
  style?: StyleProp<ViewStyle>;
  anchorPoint?: AnchorPoint;
  size?: Size;
}

/**
 * Shrinks and fades its children as their carousel item leaves the snapped position.
 * `animationValue`, `anchorPoint` and `size` are read on the first render only.
 */
export function AnimatedContainer({ children, style, ...props }: AnimatedContainerProps) {
  const [{ animationValue, anchorPoint = TOP_RIGHT, size = NO_SIZE }] = useState(props);
  const animatedStyle = useAnimatedStyle(() => {
    const position = animationValue.get();
    const scale = interpolate(position, [-0.8, -0.5, 0, 0.5, 1], [0, 0.3, 1, 0.3, 0], 'clamp');
    const opacity = interpolate(position, [-0.6, -0.5, 0, 0.5, 0.6], [0, 0.9, 1, 0.9, 0], 'clamp');
    return { ...withAnchorPoint({ transform: [{ scale }] }, anchorPoint, size), opacity };
  }, [animationValue, anchorPoint, size]);
  if (!children) return null;
  return <Animated.View style={[style, animatedStyle]}>{children}</Animated.View>;
}
