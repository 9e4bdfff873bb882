/* oxlint-disable react/forbid-component-props, no-restricted-imports -- all others use this */
import type { ComponentProps } from 'react';
import {
  type StyleProp,
  TouchableOpacity,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { pressedByKey } from '@/platform/browser/pressKeys';
import { touchArea } from '@/platform/browser/touchArea';

export interface TouchableProps
  extends
    Omit<
      ComponentProps<typeof TouchableOpacity>,
      'role' | 'accessibilityRole' | 'hitSlop' | 'style'
    >,
    Pick<ViewProps, 'onKeyDownCapture'> {
  /** "none" for what repeats another control or contains some. */
  role?: 'button' | 'checkbox' | 'link' | 'menuitem' | 'none' | 'radio' | 'tab';
  style?: StyleProp<ViewStyle>;
  /** Enlarges a small control's touch target by this margin. */
  touchArea?: Parameters<typeof touchArea>[0];
}

/**
 * Whatever can be pressed, and dims meanwhile. It needs an `accessibilityLabel` unless its own text
 * says what it does. Without `onPress` it is a plain view, which screen readers do not call dimmed.
 */
export function Touchable({ role = 'button', touchArea: margin, ...props }: TouchableProps) {
  if (!props.onPress && !props.onLongPress) return <View {...props} />;
  return (
    <TouchableOpacity
      // On phones it drops `role`.
      accessibilityRole={role === 'none' ? undefined : role}
      {...(margin !== undefined && touchArea(margin))}
      {...pressedByKey(role)}
      {...props}
    />
  );
}
