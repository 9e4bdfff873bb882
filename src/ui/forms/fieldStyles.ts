import { StyleSheet } from 'react-native';
import { Colors, Typography, vp } from '../theme';

/** An underlined text field. */
export const fieldStyles = StyleSheet.create({
  underline: { borderBottomWidth: 1, borderBottomColor: Colors.supportSecondary100 },
  active: { borderBottomColor: Colors.accentPrimary600 },
  invalid: { borderBottomColor: Colors.systemError400 },
  input: { height: 32, minWidth: 0 },
  message: { ...Typography.label2, paddingTop: vp(4), color: Colors.systemError400 },
});
