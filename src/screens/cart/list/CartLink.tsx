/*
 * Renders a centred text link that is announced as a button and gets an enlarged touch area.
 */
import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { touchArea } from '@/platform/browser/touchArea';
import { Colors, Styles, Typography } from '@/ui/theme';

interface CartLinkProps {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function CartLink({ label, onPress, style, testID }: CartLinkProps) {
  // The caller's style comes last in the array and can override the centring. onPress and style
  // follow the spread, so touchArea cannot replace them.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID={testID}
      {...touchArea(12)}
      onPress={onPress}
      style={[Styles.alignSelfCenter, style]}
    >
      <Text style={styles.label}>{label}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  label: { ...Typography.subtitle116, color: Colors.accentPrimary600, textAlign: 'center' },
});
