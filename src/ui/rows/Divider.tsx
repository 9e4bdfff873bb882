import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';

export function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  line: { ...Styles.separator, marginBottom: 20, backgroundColor: Colors.accentSecondary100 },
});
