import { type ReactNode, isValidElement, useState } from 'react';
import { useIntl } from 'react-intl';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { touchArea } from '@/platform/browser/touchArea';
import { Button } from '../buttons/Button';
import { generateTestID } from '../generateTestID';
import { Icon } from '../images/Icon';
import { Styles } from '../theme/styles';
import { useTheme } from '../theme/theme';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { Dialog } from './Dialog';

interface ButtonDescription {
  label: string;
  onPress: () => void;
  backgroundColor?: string;
}

interface ConfirmationModalProps {
  open: boolean;
  title?: string;
  subtitle?: string;
  /** A description is drawn as one of the dialog's buttons, an element as it is. */
  leftButton?: ButtonDescription | ReactNode;
  rightButton?: ButtonDescription | ReactNode;
  /** Stands out of the card's upper edge. */
  icon?: ReactNode;
  iconBackgroundColor?: string;
  ignoreBackgroundPress?: boolean;
  /** May be called again while the dialog is closed. */
  onClose?: () => void;
  disableCloseButton?: boolean;
  disableRenderingModal?: boolean;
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
  const { formatMessage } = useIntl();
  const { colors, styles: themeStyles } = useTheme();
  const [isOpen, setIsOpen] = useState(open);
  const [lastOpen, setLastOpen] = useState(open);
  if (open !== lastOpen) {
    setLastOpen(open);
    setIsOpen(open);
  }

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
            themeStyles.dialogContainer,
            { backgroundColor: colors.backgroundPrimary50 },
            dialogContainerStyle,
          ]}
        >
          {!disableCloseButton && (
            <Pressable
              role="button"
              accessibilityLabel={formatMessage({ defaultMessage: 'Close' })}
              {...generateTestID('close-modal-btn')}
              {...touchArea(16)}
              onPress={() => setIsOpen(false)}
              style={styles.close}
            >
              <Icon name="close" size={16} color={themeStyles.modalCloseIcon.color} />
            </Pressable>
          )}
          {icon && (
            <View style={styles.illustration}>
              <View
                style={[
                  styles.oval,
                  { backgroundColor: iconBackgroundColor || colors.supportPrimary50 },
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
              { color: colors.supportSecondary600 },
              subtitleStyle,
            ]}
          >
            {subtitle}
          </Text>
          <View style={styles.buttons}>
            <DialogButton
              button={leftButton}
              testID="left-modal-btn"
              backgroundColor={colors.supportPrimary100}
              color={colors.accentSecondary300}
            />
            <DialogButton
              button={rightButton}
              testID="right-modal-btn"
              backgroundColor={colors.accentPrimary500}
              color={colors.accentSecondary400}
            />
          </View>
        </View>
      </View>
    </Dialog>
  );
}

interface DialogButtonProps {
  button: ButtonDescription | ReactNode;
  testID: string;
  backgroundColor: string;
  color: string;
}

const isDescription = (button: ButtonDescription | ReactNode): button is ButtonDescription =>
  typeof button === 'object' && button !== null && !isValidElement(button) && 'label' in button;

function DialogButton({ button, testID, backgroundColor, color }: DialogButtonProps) {
  const { styles: themeStyles } = useTheme();
  if (!isDescription(button)) return button;
  return (
    <Button
      testID={testID}
      label={button.label}
      labelStyle={[Typography.h1, Styles.centerText, { color }]}
      labelProps={{ numberOfLines: 2 }}
      onPress={button.onPress}
      avoidInnerPadding
      backgroundColor={button.backgroundColor || backgroundColor}
      style={[styles.button, themeStyles.modalButton]}
    />
  );
}

const styles = StyleSheet.create({
  wrapper: { width: '100%', minHeight: vp(306), justifyContent: 'flex-end' },
  card: {
    minHeight: vp(250),
    justifyContent: 'space-between',
    paddingHorizontal: vp(24),
    paddingTop: vp(48),
    paddingBottom: vp(24),
  },
  close: { position: 'absolute', top: vp(16), right: vp(16), zIndex: 1 },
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
  buttons: { flexDirection: 'row', justifyContent: 'space-around', marginTop: vp(20) },
  button: { width: vp(140), height: vp(56) },
});
