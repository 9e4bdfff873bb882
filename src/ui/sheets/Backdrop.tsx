import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { TapLayer } from '../layout/TapLayer';
import { usePresence } from '../layout/usePresence';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';

export const ANIMATION_DEFAULT_DELAY = 0;
export const ANIMATION_DEFAULT_DURATION = 300;

export interface BackdropHandle {
  setVisible: (visible: boolean) => void;
  isVisible: boolean;
}

export interface BackdropProps {
  ref?: Ref<BackdropHandle>;
  enteringDelay?: number;
  enteringDuration?: number;
  exitingDelay?: number;
  exitingDuration?: number;
  initialVisible?: boolean;
  onPress?: () => void;
  /** Invisible, but still receives taps. */
  isTransparent?: boolean;
}

export function Backdrop({
  ref,
  enteringDelay = ANIMATION_DEFAULT_DELAY,
  enteringDuration = ANIMATION_DEFAULT_DURATION,
  exitingDelay = ANIMATION_DEFAULT_DELAY,
  exitingDuration = ANIMATION_DEFAULT_DURATION,
  initialVisible = false,
  onPress,
  isTransparent = false,
}: BackdropProps) {
  const [isVisible, setVisible] = useState(initialVisible);
  const [isMounted, setMounted] = useState(initialVisible);
  if (isVisible && !isMounted) setMounted(true);
  const opacity = usePresence(
    isVisible,
    { enteringDelay, enteringDuration, exitingDelay, exitingDuration },
    () => setMounted(false),
  );
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }), [opacity]);
  useImperativeHandle(ref, () => ({ setVisible, isVisible }), [isVisible]);

  if (!isMounted) return null;
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, fade, { pointerEvents: isVisible ? 'auto' : 'none' }]}
    >
      <TapLayer
        onPress={onPress}
        style={[
          Styles.flex1,
          { backgroundColor: isTransparent ? Colors.transparent : 'rgba(0, 0, 0, 0.7)' },
        ]}
      />
    </Animated.View>
  );
}
