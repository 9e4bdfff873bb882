import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import type { FormErrors } from '@/lib/formErrors';
import { formatBirthDate } from '@/lib/validators/dates';
import { Styles, vp } from '@/ui/theme';
import { authMessages } from '../messages';
import { AccountInput } from '../profile/AccountInput';
import type { PersonalDetails } from './signUpErrors';

interface PersonalFieldsProps {
  details: PersonalDetails;
  errors: FormErrors<keyof PersonalDetails>;
  asksBirthdate: boolean;
  onChange: (change: Partial<PersonalDetails>) => void;
}

export function PersonalFields({ details, errors, asksBirthdate, onChange }: PersonalFieldsProps) {
  const t = useText();
  const bind = (field: keyof PersonalDetails) => ({
    label: t(authMessages[field]),
    value: details[field],
    error: errors[field] && t(errors[field]),
    onChangeText: (text: string) => onChange({ [field]: text }),
  });

  return (
    <View style={styles.fields}>
      <View style={styles.names}>
        <AccountInput
          {...bind('firstName')}
          autoComplete="given-name"
          containerStyle={Styles.flex1}
        />
        <AccountInput
          {...bind('lastName')}
          autoComplete="family-name"
          containerStyle={Styles.flex1}
        />
      </View>
      <AccountInput
        {...bind('email')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
      />
      {asksBirthdate && (
        <AccountInput
          {...bind('birthdate')}
          placeholder={t(authMessages.dateFormat)}
          onChangeText={(typed) =>
            onChange({ birthdate: formatBirthDate(details.birthdate, typed) })
          }
          keyboardType="numeric"
          autoCorrect={false}
          autoComplete="off"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { marginTop: vp(24) },
  names: { ...Styles.row, gap: vp(16) },
});
