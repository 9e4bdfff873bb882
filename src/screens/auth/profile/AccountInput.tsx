import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GROWS_WITH_TEXT } from '@/platform/browser/growingInput';
import { TextField } from '@/ui';
import { Colors } from '@/ui/theme';
import { formStyles } from '../AuthPage';

type PassedProps = Pick<
  ComponentProps<typeof TextField>,
  | 'ref'
  | 'validate'
  | 'multiline'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'keyboardType'
  | 'placeholder'
  | 'placeholderTextColor'
>;

interface AccountInputProps extends PassedProps {
  label: string;
  inputValue?: string;
  inputHandler?: (text: string) => void;
  editable?: boolean;
  isValid?: boolean;
  validationMessage?: string;
  onBlur?: () => void;
  /** Shows the text in the secondary colour. */
  overrideToDefaultColor?: boolean;
  testId?: string;
}

/** A field that shows its error once the customer has left it, and hides it on their return. */
export function AccountInput({
  inputValue,
  inputHandler,
  editable = false,
  isValid = true,
  validationMessage,
  onBlur,
  overrideToDefaultColor = false,
  testId,
  ...field
}: AccountInputProps) {
  const [showsErrors, setShowsErrors] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const hasError = showsErrors && !isValid;

  const focus = () => {
    setIsFocused(true);
    setShowsErrors(false);
  };
  const change = (text: string) => {
    if (!isValid && !isFocused) setShowsErrors(true);
    inputHandler?.(text);
  };
  const blur = () => {
    setIsFocused(false);
    setShowsErrors(!isValid);
    onBlur?.();
  };

  return (
    <TextField
      {...field}
      testID={testId}
      value={inputValue}
      editable={editable}
      onFocus={focus}
      onChangeText={change}
      onBlur={blur}
      validateOnBlur
      // Always on, so that the message's line is reserved and an error shifts nothing.
      enableErrors
      validationMessage={hasError ? validationMessage : undefined}
      validationMessageStyle={formStyles.error}
      color={overrideToDefaultColor ? Colors.supportSecondary600 : undefined}
      style={[styles.input, field.multiline && GROWS_WITH_TEXT]}
      fieldStyle={[formStyles.underline, hasError && formStyles.errorUnderline]}
    />
  );
}

// A browser's input has a minimum width, wider than half a row.
const styles = StyleSheet.create({ input: { minWidth: 0 } });
