import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Styles } from './theme/styles';
import { usePresence } from './usePresence';

interface DialogContainerProps {
  modalVisibility: boolean;
  dialogVisibility: boolean;
  testID?: string;
  /** Keeps the panel clear of the notch and the system's bars. */
  useSafeArea?: boolean;
  overlayBackgroundColor: string;
  onBackgroundPress: () => void;
  /** Called once the panel has left by itself. */
  onDismiss: () => void;
  children?: ReactNode;
}

export function DialogContainer({ modalVisibility, ...props }: DialogContainerProps) {
  return modalVisibility ? <DialogLayer {...props} /> : null;
}

const TIMES = { enteringDuration: 220, exitingDuration: 160 };

function DialogLayer({
  dialogVisibility,
  testID,
  useSafeArea = false,
  overlayBackgroundColor,
  onBackgroundPress,
  onDismiss,
  children,
}: Omit<DialogContainerProps, 'modalVisibility'>) {
  const insets = useSafeAreaInsets();
  const presence = usePresence(dialogVisibility, TIMES, onDismiss);
  const overlayStyle = useAnimatedStyle(() => ({ opacity: presence.get() }), [presence]);
  const panelStyle = useAnimatedStyle(
    () => ({ opacity: presence.get(), transform: [{ scale: 0.94 + 0.06 * presence.get() }] }),
    [presence],
  );

  return (
    <View
      testID={testID}
      accessibilityViewIsModal
      onAccessibilityEscape={onBackgroundPress}
      style={[
        StyleSheet.absoluteFill,
        Styles.centerContent,
        useSafeArea && { paddingTop: insets.top, paddingBottom: insets.bottom },
      ]}
    >
      <Animated.View style={[styles.panel, panelStyle]}>{children}</Animated.View>
      {/* Last in order and below by depth: the focus of a keyboard starts in the panel. */}
      <Animated.View
        style={[styles.overlay, { backgroundColor: overlayBackgroundColor }, overlayStyle]}
      >
        <Pressable aria-hidden tabIndex={-1} onPress={onBackgroundPress} style={Styles.flex1} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '90%', maxWidth: 420, zIndex: 1 },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 0 },
});
