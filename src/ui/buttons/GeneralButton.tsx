import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IS_ANDROID } from '@/platform/constants';
import { LoadingButtonAnimation } from '../feedback/LoadingButtonAnimation';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { Button, type ButtonProps } from './Button';

export const GENERAL_BUTTON_HEIGHT = 63;
const ARROW_SIZE = 17;

export const buttonShadow: ViewStyle = IS_ANDROID
  ? { elevation: 3, shadowColor: Colors.supportSecondary700 }
  : {
      shadowColor: Colors.supportSecondary700,
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.22,
      shadowRadius: 2.22,
    };

interface GeneralButtonProps extends Omit<ButtonProps, 'style'> {
  /** Shows the loader in place of label and children, and ignores presses. */
  shouldShowLoading?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  shadow?: boolean;
  showNextIcon?: boolean;
}

/** The full-width main action of a screen, sheet or form. */
export function GeneralButton({
  label,
  disabled = false,
  shouldShowLoading = false,
  backgroundColor = Colors.accentPrimary500,
  disabledBackgroundColor = Colors.supportSecondary100,
  labelStyle,
  buttonStyle,
  containerStyle,
  shadow = true,
  showNextIcon = false,
  children,
  ...props
}: GeneralButtonProps) {
  return (
    <View style={[styles.container, containerStyle]}>
      <Button
        // The button keeps its name while the loader replaces the label.
        {...(shouldShowLoading && { accessibilityLabel: label, 'aria-busy': true })}
        {...props}
        label={shouldShowLoading ? '' : label}
        labelStyle={[styles.label, disabled && styles.disabledLabel, labelStyle]}
        disabled={disabled || shouldShowLoading}
        backgroundColor={backgroundColor}
        disabledBackgroundColor={disabledBackgroundColor}
        style={[styles.button, shadow && buttonShadow, buttonStyle]}
      >
        {shouldShowLoading ? (
          <View style={styles.loader}>
            <LoadingButtonAnimation />
          </View>
        ) : (
          children
        )}
      </Button>
      {showNextIcon && (
        <View style={[styles.arrow, !disabled && styles.turnedRight]}>
          {disabled ? (
            <Icon name="grey_arrow" size={ARROW_SIZE} />
          ) : (
            <Icon name="arrow-down" size={ARROW_SIZE} color={Colors.accentSecondary400} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', justifyContent: 'center', marginBottom: 25 },
  button: { height: GENERAL_BUTTON_HEIGHT },
  label: { ...Typography.h1, ...Styles.centerText, color: Colors.accentSecondary400 },
  disabledLabel: { color: Colors.supportSecondary400 },
  loader: { ...Styles.centerContent, width: vp(72), height: vp(18) },
  arrow: { position: 'absolute', right: 26, pointerEvents: 'none' },
  turnedRight: { transform: [{ rotate: '-90deg' }] },
});
