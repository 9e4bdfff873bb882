import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OpeningGuard } from '../layout/OpeningGuard';
import { TapLayer } from '../layout/TapLayer';
import { usePresence } from '../layout/usePresence';
import { Styles } from '../theme/styles';

interface DialogContainerProps {
  modalVisibility: boolean;
  dialogVisibility: boolean;
  testID?: string;
  /** Keeps the panel clear of the notch and the system's bars. */
  useSafeArea?: boolean;
  overlayBackgroundColor: string;
  onBackgroundPress: () => void;
  /** Called when the exit animation after the panel's own dismissal has ended. */
  onDismiss: () => void;
  children?: ReactNode;
}

export function DialogContainer({ modalVisibility, ...props }: DialogContainerProps) {
  return modalVisibility ? <DialogLayer {...props} /> : null;
}

const DURATIONS_MS = { enteringDuration: 220, exitingDuration: 160 };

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
  const presence = usePresence(dialogVisibility, DURATIONS_MS, onDismiss);
  const fade = useAnimatedStyle(() => ({ opacity: presence.get() }), [presence]);
  const grow = useAnimatedStyle(
    () => ({ transform: [{ scale: 0.94 + 0.06 * presence.get() }] }),
    [presence],
  );

  return (
    <Animated.View
      testID={testID}
      accessibilityViewIsModal
      onAccessibilityEscape={onBackgroundPress}
      style={[
        StyleSheet.absoluteFill,
        Styles.centerContent,
        useSafeArea && { paddingTop: insets.top, paddingBottom: insets.bottom },
        fade,
      ]}
    >
      <TapLayer
        onPress={onBackgroundPress}
        style={[StyleSheet.absoluteFill, { backgroundColor: overlayBackgroundColor }]}
      />
      <Animated.View style={[styles.panel, grow]}>{children}</Animated.View>
      <OpeningGuard />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // A separate layer: Chrome darkens the area behind text that is scaled inside a fading layer.
  panel: { width: '90%', backfaceVisibility: 'hidden' },
});
