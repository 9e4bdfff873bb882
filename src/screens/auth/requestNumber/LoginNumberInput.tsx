import { useState } from 'react';
import { GeneralButton } from '@/ui';
import { formStyles } from '../AuthPage';
import { PhoneNumberInput } from '../number/PhoneNumberInput';
import { MIN_NUMBER_LENGTH } from '../number/phoneNumbers';

interface LoginNumberInputProps {
  loading: boolean;
  errorMessage: string;
  submitLabel: string;
  onSubmit: (dialCode: string, digits: string) => void;
}

export function LoginNumberInput({
  loading,
  errorMessage,
  submitLabel,
  onSubmit,
}: LoginNumberInputProps) {
  const [digits, setDigits] = useState('');
  const [dialCode, setDialCode] = useState('');
  const isComplete =
    dialCode !== '' && digits !== '' && dialCode.length + digits.length >= MIN_NUMBER_LENGTH;
  return (
    <>
      <PhoneNumberInput
        numberValue={digits}
        setNumberValue={setDigits}
        setPrefixFallback={setDialCode}
        errorMessage={errorMessage}
      />
      <GeneralButton
        label={submitLabel}
        disabled={!isComplete}
        shouldShowLoading={loading}
        onPress={() => onSubmit(dialCode, digits)}
        containerStyle={formStyles.submit}
      />
    </>
  );
}
