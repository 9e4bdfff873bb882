import { type ComponentProps, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { TextField } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

type FieldProps = ComponentProps<typeof TextField>;

interface AddressDetailsInputProps extends Pick<
  FieldProps,
  'label' | 'testID' | 'editable' | 'validate' | 'validationMessage'
> {
  inputValue: string;
  inputHandler?: (text: string) => void;
  /** The whole form's validity; the message shows only while it is false. */
  isValid?: boolean;
  /** Shows the value on one line with an ellipsis, which an input cannot do. */
  ellipsizeMode?: boolean;
}

export function AddressDetailsInput({
  inputValue,
  inputHandler,
  isValid = true,
  ellipsizeMode = false,
  validationMessage,
  ...props
}: AddressDetailsInputProps) {
  const [wasLeftInvalid, setWasLeftInvalid] = useState(false);
  const showsError = wasLeftInvalid && !isValid;
  const underline = inputValue ? Colors.accentPrimary500 : Colors.supportSecondary200;

  return (
    <TextField
      {...props}
      value={inputValue}
      onChangeText={inputHandler}
      onFocus={() => setWasLeftInvalid(false)}
      onBlur={() => setWasLeftInvalid(!isValid)}
      validateOnBlur
      // Always on, which reserves the message's line: a shift would move the box under the finger.
      enableErrors
      validationMessage={showsError ? validationMessage : undefined}
      validationMessageStyle={styles.message}
      labelColor={Colors.supportSecondary600}
      fieldStyle={[styles.field, { borderColor: showsError ? Colors.systemError400 : underline }]}
    >
      {ellipsizeMode ? (
        <Text numberOfLines={1} style={Typography.body3}>
          {inputValue}
        </Text>
      ) : undefined}
    </TextField>
  );
}

const styles = StyleSheet.create({
  field: { paddingBottom: vp(8), borderBottomWidth: 1 },
  message: { ...Typography.label2, paddingTop: vp(4), color: Colors.systemError400 },
});
