import { StyleSheet } from 'react-native';
import { GROWS_WITH_TEXT } from '@/platform/browser/growingInput';
import { FormField, type FormFieldProps } from '@/ui';
import { Colors, vp } from '@/ui/theme';

/** A field of the sign-in and of the customer's profile. */
export function AccountInput({ style, fieldStyle, ...field }: FormFieldProps) {
  return (
    <FormField
      {...field}
      underlineColor={Colors.supportSecondary300}
      fieldStyle={[styles.field, fieldStyle]}
      validationMessageStyle={styles.error}
      style={[styles.input, field.multiline && GROWS_WITH_TEXT, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: { paddingBottom: vp(8) },
  error: { marginTop: vp(6), paddingTop: 0 },
  // A browser's input has a minimum width, wider than half a row.
  input: { minWidth: 0 },
});
