/* oxlint-disable react/forbid-component-props -- all others use this */
import { View } from 'react-native';
import { pressedByKey } from '@/platform/browser/pressKeys';
import { touchArea } from '@/platform/browser/touchArea';
import { FadingView } from '@/platform/touch/FadingView';
import type { FadingViewProps } from '@/platform/touch/fadingViewProps';

export interface TouchableProps extends Omit<
  FadingViewProps,
  'role' | 'accessibilityRole' | 'hitSlop'
> {
  /** "none" for what repeats another control or contains some. */
  role?: 'button' | 'checkbox' | 'link' | 'menuitem' | 'none' | 'radio' | 'tab';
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
    <FadingView
      accessibilityRole={role === 'none' ? undefined : role}
      {...(margin !== undefined && touchArea(margin))}
      {...pressedByKey(role)}
      {...props}
    />
  );
}
