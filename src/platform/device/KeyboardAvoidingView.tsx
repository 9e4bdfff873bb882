import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface KeyboardAvoidingViewProps {
  enabled?: boolean;
  /** The distance from the top of the window to the view's parent. */
  keyboardVerticalOffset?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A browser keeps the focused field above the keyboard by itself. */
export function KeyboardAvoidingView({ style, children }: KeyboardAvoidingViewProps) {
  return <View style={style}>{children}</View>;
}

export function KeyboardProvider({ children }: { children: ReactNode }) {
  return children;
}
