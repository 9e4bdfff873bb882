import type { ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { vp } from '../theme/vp';

/** One bar of a skeleton; `left` and `top` are offsets in design pixels. */
export const getPlaceholderRectStyle = (left = 0, top = 0, borderRadius = 0): ViewStyle => ({
  backgroundColor: Colors.placeholder,
  position: 'relative',
  left: vp(left),
  top: vp(top),
  borderRadius,
});
