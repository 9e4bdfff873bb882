import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

const FADE_OUT_MS = 400;

interface FadeOutContainerProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

/** Fades out when it is removed. */
export function FadeOutContainer({ disabled, ...props }: FadeOutContainerProps) {
  if (disabled) return <View {...props} />;
  return <Animated.View {...props} exiting={FadeOut.duration(FADE_OUT_MS)} />;
}
