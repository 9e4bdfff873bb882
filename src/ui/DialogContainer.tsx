import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TapLayer } from './TapLayer';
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
    () => ({
      // Solid halfway, before what is behind it can be read through it.
      opacity: Math.min(1, 2 * presence.get()),
      transform: [{ scale: 0.94 + 0.06 * presence.get() }],
    }),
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
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: overlayBackgroundColor }, overlayStyle]}
      >
        <TapLayer onPress={onBackgroundPress} style={Styles.flex1} />
      </Animated.View>
      <Animated.View style={[Styles.width90Percent, panelStyle]}>{children}</Animated.View>
    </View>
  );
}
