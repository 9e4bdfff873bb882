import { StyleSheet } from 'react-native';
import { TextField, type TextFieldProps } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

export function DeliveryNoteField(props: TextFieldProps) {
  return (
    <TextField
      {...props}
      disableFloatingLabel
      returnKeyType="done"
      containerStyle={styles.container}
      labelStyle={Typography.subtitle3}
      fieldStyle={styles.field}
      style={styles.input}
    />
  );
}

const styles = StyleSheet.create({
  container: { padding: vp(8) },
  field: {
    marginTop: vp(6),
    paddingHorizontal: vp(12),
    borderWidth: 1,
    borderRadius: vp(12),
    borderColor: Colors.supportSecondary200,
  },
  input: { height: vp(44) },
});
