import { useState } from 'react';
import { useText } from '@/i18n/useText';
import { TextField } from '@/ui';
import { Styles } from '@/ui/theme';
import { fieldStyles } from '../forms/fieldStyles';

interface IdentificationInfoInputProps {
  inputValue: string;
  placeholder: string;
  keyboardType: 'default' | 'numeric';
  isValid: boolean;
  validationMessage?: string;
  formatter?: (previous: string, typed: string) => string;
  inputHandler: (documentNumber: string) => void;
  onBlur?: () => void;
}

export function IdentificationInfoInput({
  inputValue,
  placeholder,
  keyboardType,
  isValid,
  validationMessage,
  formatter,
  inputHandler,
  onBlur,
}: IdentificationInfoInputProps) {
  const t = useText();
  // True while the customer has returned to the field to correct it.
  const [isCorrecting, setCorrecting] = useState(false);
  if (isValid && isCorrecting) setCorrecting(false);
  const showsError = !isValid && !isCorrecting;

  return (
    <TextField
      testID="identification-information-text-input"
      label={t('ID Number')}
      placeholder={placeholder}
      keyboardType={keyboardType}
      autoCorrect={false}
      value={inputValue}
      onChangeText={(typed) => inputHandler(formatter ? formatter(inputValue, typed) : typed)}
      onFocus={() => setCorrecting(!isValid)}
      onBlur={() => {
        setCorrecting(false);
        onBlur?.();
      }}
      enableErrors
      aria-invalid={showsError}
      validationMessage={showsError ? validationMessage : undefined}
      containerStyle={Styles.marginTop20}
      fieldStyle={[fieldStyles.underline, showsError && fieldStyles.invalid]}
      validationMessageStyle={fieldStyles.message}
      style={fieldStyles.input}
    />
  );
}
