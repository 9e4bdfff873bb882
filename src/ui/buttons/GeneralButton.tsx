/*
 * Dresses `Button` as a full-width action with the colours of a variant, two sizes, an optional
 * shadow and an optional arrow. Loading is turned into plain `Button` props: an empty label, the
 * disabled state, and the loader as the children. The wrapping view takes the width and carries
 * the arrow, which lies over the button instead of inside it.
 */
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

/**
 * Android draws its shadow from `elevation`, while the offset, opacity and radius serve the other
 * platforms.
 */
export const buttonShadow: ViewStyle = IS_ANDROID
  ? { elevation: 3, shadowColor: Colors.supportSecondary700 }
  : {
      shadowColor: Colors.supportSecondary700,
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.22,
      shadowRadius: 2.22,
    };

/**
 * `color` is for the label of an enabled button. The parameter defaults below look up `variant`
 * here, so it must be destructured before `backgroundColor`, `disabledBackgroundColor` and
 * `shadow`.
 */
const variants = {
  main: { backgroundColor: Colors.accentPrimary500, color: Colors.accentSecondary400 },
  secondary: { backgroundColor: Colors.supportSecondary100, color: Colors.accentPrimary500 },
  plain: { backgroundColor: Colors.transparent, color: Colors.accentPrimary500 },
};

/**
 * `style` is left out because there are two targets: `buttonStyle` for the button and
 * `containerStyle` for the view around it.
 */
interface GeneralButtonProps extends Omit<ButtonProps, 'style'> {
  variant?: keyof typeof variants;
  small?: boolean;
  /** Shows the loader in place of label and children, and ignores presses. */
  shouldShowLoading?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Follows the variant unless given: on for "main", off for "secondary" and "plain".
   */
  shadow?: boolean;
  showNextIcon?: boolean;
}

/** A full-width action of a screen, sheet or form. The layout around it gives the room. */
export function GeneralButton({
  variant = 'main',
  small = false,
  label,
  disabled = false,
  shouldShowLoading = false,
  backgroundColor = variants[variant].backgroundColor,
  disabledBackgroundColor = variant === 'plain' ? Colors.transparent : Colors.supportSecondary100,
  labelStyle,
  buttonStyle,
  containerStyle,
  shadow = variant === 'main',
  showNextIcon = false,
  children,
  ...props
}: GeneralButtonProps) {
  // The order of the spreads matters. The loading name comes before `props`, so a caller's own
  // `accessibilityLabel` wins, while `disabled` comes after and combines both reasons to ignore
  // presses. The label colour and the arrow look at `disabled` alone, so loading does not turn the
  // arrow grey.
  return (
    <View style={[styles.container, containerStyle]}>
      <Button
        // The button keeps its name while the loader replaces the label.
        {...(shouldShowLoading && { accessibilityLabel: label, 'aria-busy': true })}
        {...props}
        label={shouldShowLoading ? '' : label}
        labelStyle={[
          styles.label,
          { color: disabled ? Colors.supportSecondary400 : variants[variant].color },
          small && styles.smallLabel,
          labelStyle,
        ]}
        disabled={disabled || shouldShowLoading}
        backgroundColor={backgroundColor}
        disabledBackgroundColor={disabledBackgroundColor}
        style={[styles.button, small && styles.small, shadow && buttonShadow, buttonStyle]}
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

/**
 * The arrow sets no `top`; the container's `justifyContent` centres it vertically. Its
 * `pointerEvents` lets presses through to the button below. `turnedRight` is for the enabled icon,
 * which points down until it is rotated by -90 degrees; the grey one is drawn unrotated.
 */
const styles = StyleSheet.create({
  container: { width: '100%', justifyContent: 'center' },
  button: { height: GENERAL_BUTTON_HEIGHT },
  small: { minWidth: vp(145), height: vp(48) },
  label: { ...Typography.h1, ...Styles.centerText },
  smallLabel: {
    fontSize: Typography.button1.fontSize,
    lineHeight: Typography.button1.lineHeight,
  },
  loader: { ...Styles.centerContent, width: vp(72), height: vp(18) },
  arrow: { position: 'absolute', right: 26, pointerEvents: 'none' },
  turnedRight: { transform: [{ rotate: '-90deg' }] },
});
