import { useState } from 'react';
import { TextFieldWrapper as TextField } from '../textField/TextFieldWrapper';
import type { FieldStateProps, TextFieldProps } from '../textField/types';
import { fieldStyles } from './fieldStyles';

type OwnValidationProps = Exclude<
  keyof FieldStateProps,
  'value' | 'onFocus' | 'onBlur' | 'onChangeText'
>;

export interface FormFieldProps extends Omit<TextFieldProps, OwnValidationProps | 'enableErrors'> {
  disableFloatingLabel?: boolean;
  /** What is wrong with the text. It shows once the customer has left the field, until they return. */
  error?: string;
  /** Shows the error also while the customer is in the field. */
  showsErrorAtOnce?: boolean;
  /** Gives way to the colour of an error; a colour in `fieldStyle` does not. */
  underlineColor?: string;
}

/** An underlined text field that keeps a line free for its error, so that an error shifts nothing. */
export function FormField({
  error,
  showsErrorAtOnce = false,
  underlineColor,
  onFocus,
  onBlur,
  onChangeText,
  fieldStyle,
  validationMessageStyle,
  ...field
}: FormFieldProps) {
  const [visit, setVisit] = useState<'none' | 'now' | 'over'>('none');
  const shownError = showsErrorAtOnce || visit === 'over' ? error : undefined;
  return (
    <TextField
      {...field}
      onFocus={(event) => {
        setVisit('now');
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setVisit('over');
        onBlur?.(event);
      }}
      onChangeText={(text) => {
        // The system fills in a field without entering it.
        if (visit === 'none') setVisit('over');
        onChangeText?.(text);
      }}
      aria-invalid={Boolean(shownError)}
      enableErrors
      validationMessage={shownError}
      validationMessageStyle={[fieldStyles.message, validationMessageStyle]}
      fieldStyle={[
        fieldStyles.underline,
        underlineColor !== undefined && { borderBottomColor: underlineColor },
        Boolean(shownError) && fieldStyles.invalid,
        fieldStyle,
      ]}
    />
  );
}
