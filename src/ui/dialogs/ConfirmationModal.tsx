/*
 * Lays out a confirmation card with an optional icon, a title, a subtitle and two buttons inside
 * `Dialog`. Visibility starts from the caller's `open` but passes through `useOpenState`, so the
 * close button can hide the card at once. The caller hears of it through `onClose`, which `Dialog`
 * calls on dismissal, and should then set `open` to false so that a later true opens the card
 * again.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { generateTestID } from '../generateTestID';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { Dialog } from './Dialog';
import { DialogButton, type DialogButtonContent } from './DialogButton';
import { DialogCloseButton } from './DialogCloseButton';
import { useOpenState } from './useOpenState';

interface ConfirmationModalProps {
  open: boolean;
  /**
   * Also the accessible name of the whole dialog.
   */
  title?: string;
  subtitle?: string;
  leftButton?: DialogButtonContent;
  rightButton?: DialogButtonContent;
  /** Overlaps the card's top edge. */
  icon?: ReactNode;
  /**
   * Colours the oval behind the icon, so it has no effect without `icon`.
   */
  iconBackgroundColor?: string;
  ignoreBackgroundPress?: boolean;
  /** May be called again while the dialog is closed. */
  onClose?: () => void;
  /**
   * Removes the cross, and with it the one place here that calls `close`; hiding the card is then
   * up to `open` and `Dialog`.
   */
  disableCloseButton?: boolean;
  disableRenderingModal?: boolean;
  /**
   * Styles the card, not the dialog around it, and comes last in its list, so it can replace the
   * background and the paddings.
   */
  dialogContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

/** Asks the customer to confirm or to cancel; the caller closes it once that is done. */
export function ConfirmationModal({
  open,
  title,
  subtitle,
  leftButton,
  rightButton,
  icon,
  iconBackgroundColor,
  ignoreBackgroundPress = false,
  onClose,
  disableCloseButton = false,
  disableRenderingModal = false,
  dialogContainerStyle,
  titleStyle,
  subtitleStyle,
}: ConfirmationModalProps) {
  // `isOpen` can be false while `open` is still true, so what is rendered has to follow `isOpen`.
  const { isOpen, close } = useOpenState(open);
  // Spread into both buttons so that they cannot drift apart in look.
  const buttonLook = { labelStyle: Typography.h1, style: styles.button };

  return (
    <Dialog
      testID="confirmation-modal"
      accessibilityLabel={title}
      useSafeArea
      visible={isOpen}
      onDialogDismissed={onClose}
      ignoreBackgroundPress={ignoreBackgroundPress}
      disableRenderingModal={disableRenderingModal}
    >
      <View style={styles.wrapper}>
        <View
          style={[
            styles.card,
            { backgroundColor: Colors.backgroundPrimary50 },
            dialogContainerStyle,
          ]}
        >
          {!disableCloseButton && <DialogCloseButton onPress={close} />}
          {icon && (
            <View style={styles.illustration}>
              <View
                style={[
                  styles.oval,
                  { backgroundColor: iconBackgroundColor || Colors.supportPrimary50 },
                ]}
              />
              {icon}
            </View>
          )}
          <Text
            {...generateTestID('complete-profile-title')}
            style={[Typography.hero3, Styles.centerText, titleStyle]}
          >
            {title}
          </Text>
          <Text
            {...generateTestID('clear-cart-subtitle')}
            style={[
              Typography.body3,
              Styles.centerText,
              { color: Colors.supportSecondary600 },
              subtitleStyle,
            ]}
          >
            {subtitle}
          </Text>
          <View style={styles.buttons}>
            <DialogButton button={leftButton} side="left" {...buttonLook} />
            <DialogButton button={rightButton} side="right" {...buttonLook} />
          </View>
        </View>
      </View>
    </Dialog>
  );
}

/**
 * The illustration's top margin is -(72 + 48): 48 cancels the card's top padding and 72 lifts the
 * icon above the edge, which leaves 110 - 72 = 38 of its height inside the card. Change
 * `paddingTop` and this margin together. The wrapper pushes the card to its bottom, so a card of
 * the minimum height 250 leaves 56 of the 306 free above it. The oval is a circle of 110 stretched
 * to a width of 143 by `scaleX`, which does not affect the layout.
 */
const styles = StyleSheet.create({
  wrapper: { width: '100%', minHeight: vp(306), justifyContent: 'flex-end' },
  card: {
    minHeight: vp(250),
    borderRadius: 16,
    justifyContent: 'space-between',
    paddingHorizontal: vp(24),
    paddingTop: vp(48),
    paddingBottom: vp(24),
  },
  illustration: {
    ...Styles.centerContent,
    alignSelf: 'center',
    width: vp(140),
    height: vp(110),
    marginTop: vp(-72 - 48),
  },
  oval: {
    position: 'absolute',
    width: vp(110),
    height: vp(110),
    borderRadius: vp(55),
    transform: [{ scaleX: 1.3 }],
  },
  button: { borderRadius: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-around', marginTop: vp(20) },
});
