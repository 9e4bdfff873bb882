import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui';
import { Colors, Styles, Typography } from '@/ui/theme';

interface CartLinkProps {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function CartLink({ label, onPress, style, testID }: CartLinkProps) {
  return (
    <Touchable
      testID={testID}
      touchArea={12}
      onPress={onPress}
      style={[Styles.alignSelfCenter, style]}
    >
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  label: { ...Typography.subtitle116, color: Colors.accentPrimary600, textAlign: 'center' },
});
