import { useText } from '@/i18n/useText';
import { formatBirthDate, isValidBirthDate } from '@/lib/validators/dates';
import { FormField, fieldStyles } from '@/ui';

const FULL_LENGTH = 'DD/MM/YYYY'.length;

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
      // The sheet has no other field to go on to.
      showsErrorAtOnce={value.length === FULL_LENGTH}
      keyboardType="numeric"
      value={value}
      onChangeText={(typed) => onChange(formatBirthDate(value, typed))}
      style={fieldStyles.input}
    />
  );
}
