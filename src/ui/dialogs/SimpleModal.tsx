import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { Dialog } from './Dialog';
import { DialogButton, type DialogButtonContent } from './DialogButton';
import { DialogCloseButton } from './DialogCloseButton';
import { useOpenState } from './useOpenState';

interface SimpleModalProps {
  open: boolean;
  title?: string;
  subtitle?: ReactNode;
  description?: string;
  icon?: ReactNode;
  iconBackgroundColor?: string;
  leftButton?: DialogButtonContent;
  rightButton?: DialogButtonContent;
  /** May be called again while the dialog is closed. */
  onClose?: () => void;
  disableCloseButton?: boolean;
  ignoreBackgroundPress?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}

/** The message dialog of the cart and the checkout. Its buttons do not close it; its owner does. */
export function SimpleModal({
  open,
  title,
  subtitle,
  description,
  icon,
  iconBackgroundColor = Colors.paleDawn,
  leftButton,
  rightButton,
  onClose,
  disableCloseButton = false,
  ignoreBackgroundPress = false,
  containerStyle,
  subtitleStyle,
}: SimpleModalProps) {
  const { isOpen, close } = useOpenState(open);
  const buttonLook = { labelStyle: Typography.boldButtonsText, style: styles.button };
  return (
    <Dialog
      testID="simple-modal"
      accessibilityLabel={title}
      useSafeArea
      visible={isOpen}
      onDialogDismissed={onClose}
      ignoreBackgroundPress={ignoreBackgroundPress}
    >
      <View style={containerStyle}>
        <View style={styles.card}>
          {!disableCloseButton && <DialogCloseButton onPress={close} />}
          {icon && (
            <View style={styles.illustration}>
              <Icon
                name="main-shape-v2"
                size={120}
                color={iconBackgroundColor}
                style={Styles.absolutePosition}
              />
              {icon}
            </View>
          )}
          <Text role="heading" style={[Typography.h1, Styles.centerText]}>
            {title}
          </Text>
          <Text style={[styles.text, subtitleStyle]}>{subtitle}</Text>
          {Boolean(description) && <Text style={styles.text}>{description}</Text>}
          <View style={styles.buttons}>
            <DialogButton button={leftButton} side="left" {...buttonLook} />
            <DialogButton button={rightButton} side="right" {...buttonLook} />
          </View>
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: vp(12),
    paddingHorizontal: vp(16),
    paddingTop: vp(40),
    paddingBottom: vp(24),
    borderRadius: vp(30),
    backgroundColor: Colors.backgroundPrimary50,
  },
  illustration: {
    ...Styles.centerContent,
    alignSelf: 'center',
    width: vp(140),
    height: vp(110),
    marginBottom: vp(8),
  },
  text: { ...Typography.regularMiddleText, ...Styles.centerText },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: vp(12) },
  button: { borderRadius: vp(28) },
});
