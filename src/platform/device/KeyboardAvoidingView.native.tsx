import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';

export { KeyboardProvider } from 'react-native-keyboard-controller';

interface KeyboardAvoidingViewProps {
  enabled?: boolean;
  /** The distance from the top of the window to the view's parent. */
  keyboardVerticalOffset?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Pads its bottom by as much as the keyboard covers, frame by frame on the UI thread. */
export function KeyboardAvoidingView(props: KeyboardAvoidingViewProps) {
  return <AvoidingView behavior="padding" {...props} />;
}
