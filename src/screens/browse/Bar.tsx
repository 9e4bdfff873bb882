import { View, type ViewStyle } from 'react-native';
import { Colors, vp } from '@/ui/theme';

interface BarProps {
  /** In design pixels, like `height` and `radius`. */
  width: number;
  height: number;
  radius?: number;
  style?: ViewStyle;
}

/** One shape of a skeleton; a pill unless it is given a radius. */
export function Bar({ width, height, radius = height / 2, style }: BarProps) {
  const size = { width: vp(width), height: vp(height), borderRadius: vp(radius) };
  return <View style={[size, { backgroundColor: Colors.placeholder }, style]} />;
}
