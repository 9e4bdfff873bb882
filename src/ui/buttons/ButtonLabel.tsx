import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { Colors } from '../theme/colors';

interface LabelProps {
  label?: string;
  style?: StyleProp<TextStyle>;
  labelProps?: TextProps;
  color?: string;
  disabled?: boolean;
  testID?: string;
}

/** The one-line text of a button. */
export function ButtonLabel({ label, style, labelProps, color, disabled, testID }: LabelProps) {
  if (!label) return null;
  return (
    <Text
      numberOfLines={1}
      style={[
        styles.text,
        { color: disabled ? Colors.accentSecondary100 : color || Colors.white },
        style,
      ]}
      testID={testID}
      {...labelProps}
    >
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, fontFamily: 'System' },
});
