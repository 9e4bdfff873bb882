import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { TextField } from '@/ui';
import { vp } from '@/ui/theme';
import { fieldStyles } from '../forms/fieldStyles';

interface BirthDateFieldProps {
  value: string;
  hasError: boolean;
  onChange: (typed: string) => void;
}

export function BirthDateField({ value, hasError, onChange }: BirthDateFieldProps) {
  const t = useText();
  return (
    <TextField
      testID="birth-date-input"
      label={t('Birth date')}
      placeholder={t('DD/MM/YYYY')}
      validationMessage={t('Invalid birth date')}
      enableErrors={hasError}
      aria-invalid={hasError}
      keyboardType="numeric"
      value={value}
      onChangeText={onChange}
      containerStyle={styles.container}
      fieldStyle={[fieldStyles.underline, hasError && fieldStyles.invalid]}
      validationMessageStyle={fieldStyles.message}
      style={fieldStyles.input}
    />
  );
}

// High enough for the message, so that the sheet does not jump with the first digit.
const styles = StyleSheet.create({ container: { minHeight: vp(80) } });
