/*
 * Puts a lone icon inside a `Touchable` with a small default box that callers can restyle.
 */
import { type Insets, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../images/Icon';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';
import { Touchable } from './Touchable';

interface IconButtonProps {
  iconName: IconName;
  /** What a screen reader calls the button, which has no text of its own. */
  accessibilityLabel: string;
  onPress?: () => void;
  iconColor?: string;
  iconSize?: number;
  /**
   * Applied after the default box, so a width or height in here replaces it, as the 40 by 40 of
   * `CloseButton` does.
   */
  containerStyles?: StyleProp<ViewStyle>;
  /**
   * Handed on as `touchArea`, since `Touchable` leaves `hitSlop` out of its props.
   */
  hitSlop?: number | Insets;
  testID?: string;
}

export function IconButton({
  iconName,
  iconColor,
  iconSize,
  containerStyles,
  hitSlop,
  ...props
}: IconButtonProps) {
  return (
    <Touchable {...props} touchArea={hitSlop} style={[styles.box, containerStyles]}>
      <Icon name={iconName} color={iconColor} size={iconSize} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { ...Styles.centerContent, width: vp(20), height: vp(20) },
});
