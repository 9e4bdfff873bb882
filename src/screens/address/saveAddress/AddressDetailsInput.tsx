import { StyleSheet, Text } from 'react-native';
import { FormField, type FormFieldProps } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

interface AddressDetailsInputProps extends FormFieldProps {
  /** Shows the value on one line with an ellipsis, which an input cannot do. */
  ellipsizeMode?: boolean;
}

export function AddressDetailsInput({ ellipsizeMode = false, ...field }: AddressDetailsInputProps) {
  return (
    <FormField
      {...field}
      labelColor={Colors.supportSecondary600}
      underlineColor={field.value ? Colors.accentPrimary500 : Colors.supportSecondary200}
      fieldStyle={styles.field}
    >
      {ellipsizeMode ? (
        <Text numberOfLines={1} style={Typography.body3}>
          {field.value}
        </Text>
      ) : undefined}
    </FormField>
  );
}

const styles = StyleSheet.create({ field: { paddingBottom: vp(8) } });
