import { useText } from '@/i18n/useText';
import { formatBirthDate, isValidBirthDate } from '@/lib/validators/dates';
import { FormField, fieldStyles } from '@/ui';

interface BirthDateFieldProps {
  value: string;
  onChange: (birthDate: string) => void;
}

export function BirthDateField({ value, onChange }: BirthDateFieldProps) {
  const t = useText();
  return (
    <FormField
      testID="birth-date-input"
      label={t('Birth date')}
      placeholder={t('DD/MM/YYYY')}
      error={value === '' || isValidBirthDate(value) ? undefined : t('Invalid birth date')}
      showsErrorAtOnce
      keyboardType="numeric"
      value={value}
      onChangeText={(typed) => onChange(formatBirthDate(value, typed))}
      style={fieldStyles.input}
    />
  );
}
