/*
 * Draws a checkbox whose checked state belongs to the caller: a press reports the opposite of
 * `value`, and the picture changes once the caller passes the new value back. Without a label the
 * pressable box is the whole control. With one, a row holds the box and a second pressable around
 * the text, and both run the same `toggle`. The box carries the role, the state and the accessible
 * name for the pair.
 */
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { generateTestID } from '../generateTestID';
import { Icon } from '../images/Icon';
import { useTransitionStyle } from '../layout/useTransitionStyle';
import { Colors } from '../theme/colors';
import { FontFamilies } from '../theme/fontFamilies';
import { Styles } from '../theme/styles';
import { Touchable, type TouchableProps } from './Touchable';

const DURATION_MS = 170;
const CURVE = cubicBezier(0.77, 0, 0.175, 1);

interface CheckboxComponentProps extends Omit<TouchableProps, 'children'> {
  value?: boolean;
  color?: string;
  iconColor?: string;
  size?: number;
  borderRadius?: number;
  label?: string;
  /**
   * Goes to the row around box and label, or to the box itself when there is no label. `style`
   * goes to the box in both cases.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

interface CheckboxProps extends CheckboxComponentProps {
  onValueChange?: (value: boolean) => void;
  labelStyle?: StyleProp<TextStyle>;
  /**
   * Spread after the label's `style`, so a style in here replaces the whole list, `labelStyle`
   * included.
   */
  labelProps?: TextProps;
}

function CheckboxComponent({
  value = false,
  disabled = false,
  color,
  iconColor,
  size,
  borderRadius,
  label,
  style,
  containerStyle,
  accessibilityLabel = label,
  testID,
  ...props
}: CheckboxComponentProps) {
  // Being disabled wins over the caller's colours, both here and for the mark below.
  const mainColor = disabled ? Colors.supportSecondary300 : color || Colors.accentSecondary300;
  const markColor = (!disabled && iconColor) || Colors.backgroundPrimary50;
  // Shared by the border and the fill so that their size and corners agree. `||` takes 0 as not
  // given: a `size` of 0 gives 24 and a `borderRadius` of 0 gives 8.
  const box: ViewStyle = {
    width: size || 24,
    height: size || 24,
    borderRadius: borderRadius || 8,
  };
  // Fill and mark stay mounted in both states and move between 0 and 1, so unchecking has
  // something to animate too.
  const fade = useTransitionStyle('opacity', DURATION_MS, CURVE);
  const grow = useTransitionStyle('transform', DURATION_MS, CURVE);

  return (
    <Touchable
      testID={testID}
      accessible
      role="checkbox"
      activeOpacity={1}
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      touchArea={10}
      {...props}
      style={[
        Styles.centerContent,
        box,
        { borderWidth: 2, borderColor: mainColor },
        style,
        !label && containerStyle,
      ]}
    >
      <Animated.View
        style={[
          Styles.centerContent,
          box,
          { backgroundColor: mainColor, opacity: value ? 1 : 0 },
          fade,
        ]}
      >
        <Animated.View
          {...(testID && generateTestID(`${testID}.selected`))}
          style={[{ transform: [{ scale: value ? 1 : 0 }] }, grow]}
        >
          <Icon name="checkmark" width={11} height={11} color={markColor} />
        </Animated.View>
      </Animated.View>
    </Touchable>
  );
}

export function Checkbox({ onValueChange, labelStyle, labelProps, ...props }: CheckboxProps) {
  // Read from `props` without being taken out, because the box needs them as well: `label` becomes
  // its accessible name.
  const { value = false, disabled = false, label, containerStyle, testID } = props;
  const toggle = () => {
    if (!disabled) onValueChange?.(!value);
  };
  // `props` comes last, so an `onPress` from the caller takes the place of `toggle` on the box.
  const box = <CheckboxComponent onPress={toggle} {...props} />;
  if (!label) return box;

  return (
    <View style={[Styles.rowCenterItems, containerStyle]}>
      {box}
      {/* Not focusable: the box already has the label as its accessible name. */}
      <Touchable
        role="none"
        testID={testID && `${testID}.label`}
        accessible={false}
        focusable={false}
        disabled={disabled}
        onPress={toggle}
        style={styles.labelBox}
      >
        <Text
          style={[styles.label, { color: Colors.supportPrimary300 }, labelStyle]}
          {...labelProps}
        >
          {label}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  // A long label wraps instead of running off the screen.
  labelBox: { alignSelf: 'center', flexShrink: 1 },
  label: { fontFamily: FontFamilies.INTER_REGULAR, marginLeft: 12 },
});
