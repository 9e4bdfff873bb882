import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { Pulse } from './Pulse';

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
  // The pulse lowers the opacity, so it starts from a darker colour.
  const backgroundColor = isAnimated ? Colors.accentSecondary100 : Colors.placeholder;
  return (
    <Pulse isOn={isAnimated} style={[StyleSheet.absoluteFill, style]}>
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
    </Pulse>
  );
}
