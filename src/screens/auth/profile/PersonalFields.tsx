import { StyleSheet, View } from 'react-native';
import { formatBirthDate, isValidBirthDate } from '@/checkout/validators/dates';
import { isEmailValid } from '@/checkout/validators/email';
import { useText } from '@/i18n/useText';
import { Styles, vp } from '@/ui/theme';
import { authMessages } from '../messages';
import { AccountInput } from './AccountInput';

export interface PersonalDetails {
  firstName: string;
  lastName: string;
  email: string;
  /** As DD/MM/YYYY. */
  birthdate: string;
}

export const areDetailsValid = (details: PersonalDetails, asksBirthdate: boolean) =>
  details.firstName !== '' &&
  details.lastName !== '' &&
  isEmailValid(details.email) &&
  (!asksBirthdate || isValidBirthDate(details.birthdate));

interface PersonalFieldsProps {
  details: PersonalDetails;
  asksBirthdate: boolean;
  onChange: (change: Partial<PersonalDetails>) => void;
}

export function PersonalFields({ details, asksBirthdate, onChange }: PersonalFieldsProps) {
  const t = useText();
  const { firstName, lastName, email, birthdate } = details;
  const required = t(authMessages.required);
  const invalidEmail = t('Invalid email address. Please try again with a different one.');

  return (
    <View style={styles.fields}>
      <View style={styles.names}>
        <View style={Styles.flex1}>
          <AccountInput
            editable
            label={t(authMessages.firstName)}
            inputValue={firstName}
            inputHandler={(text) => onChange({ firstName: text })}
            validate={['required']}
            validationMessage={required}
            isValid={firstName !== ''}
            autoComplete="given-name"
          />
        </View>
        <View style={Styles.flex1}>
          <AccountInput
            editable
            label={t(authMessages.lastName)}
            inputValue={lastName}
            inputHandler={(text) => onChange({ lastName: text })}
            validate={['required']}
            validationMessage={required}
            isValid={lastName !== ''}
            autoComplete="family-name"
          />
        </View>
      </View>
      <AccountInput
        editable
        label={t(authMessages.email)}
        inputValue={email}
        inputHandler={(text) => onChange({ email: text })}
        validate={['required', isEmailValid]}
        validationMessage={email ? invalidEmail : required}
        isValid={isEmailValid(email)}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
      />
      {asksBirthdate && (
        <AccountInput
          editable
          label={t(authMessages.birthdate)}
          placeholder={t(authMessages.dateFormat)}
          inputValue={birthdate}
          inputHandler={(text) => onChange({ birthdate: formatBirthDate(birthdate, text) })}
          validate={['required', isValidBirthDate]}
          validationMessage={t(authMessages.invalidBirthdate)}
          isValid={isValidBirthDate(birthdate)}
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
