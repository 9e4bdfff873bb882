import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isValidBirthDate } from '@/checkout/validators/dates';
import { useText } from '@/i18n/useText';
import { AccountInput, authMessages, formatNational } from '@/screens/auth';
import { useAppSelector } from '@/state/access';
import { FeatureFlagged } from '@/state/flags/FeatureFlagged';
import { selectUser } from '@/state/user/userSelectors';
import { Icon, type TextFieldHandle } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { AccountInputEdit } from './AccountInputEdit';
import { TaxDetails } from './TaxDetails';
import { EDITABLE_FIELDS, type EditableField, type ProfileForm } from './useProfileForm';

export function AccountProfileDetails({ form }: { form: ProfileForm }) {
  const t = useText();
  const { email = '', phoneNumber = '', isPhoneVerified } = useAppSelector(selectUser);
  const { values, editing } = form;

  const firstName = useRef<TextFieldHandle>(null);
  const lastName = useRef<TextFieldHandle>(null);
  const birthdate = useRef<TextFieldHandle>(null);
  // The last field in edit mode ends up with the focus.
  useEffect(() => {
    const inputs = { firstName, lastName, birthdate };
    for (const field of EDITABLE_FIELDS) {
      if (editing[field]) inputs[field].current?.focus();
      else inputs[field].current?.blur();
    }
  }, [editing]);

  const bind = (field: EditableField) => ({
    inputValue: values[field],
    inputHandler: (text: string) => form.change(field, text),
    editable: editing[field],
    onEditPress: () => form.toggleEditing(field),
  });
  const bindName = (field: EditableField) => ({
    ...bind(field),
    validate: 'required' as const,
    validationMessage: t(authMessages.required),
    isValid: values[field] !== '',
  });
  const isAcceptedDate = (text = '') => text === '' || isValidBirthDate(text);

  return (
    <View>
      <AccountInputEdit
        {...bindName('firstName')}
        ref={firstName}
        testId="first-name-input"
        label={t(authMessages.firstName)}
      />
      <AccountInputEdit
        {...bindName('lastName')}
        ref={lastName}
        testId="last-name-input"
        label={t(authMessages.lastName)}
      />
      <AccountInput
        testId="email-input"
        label={t(authMessages.email)}
        inputValue={email}
        multiline
      />
      <AccountInput
        testId="phone-number-input"
        label={t('Phone Number')}
        inputValue={formatNational(phoneNumber) ?? ''}
      />
      <FeatureFlagged flag="triggerMobileVerification">
        <View style={styles.verification}>
          {isPhoneVerified && <Icon name="ok" size={vp(14)} color={Colors.systemSuccess400} />}
          <Text style={styles.verificationText}>
            {isPhoneVerified ? t('Phone number verified') : t('Phone number not verified')}
          </Text>
        </View>
      </FeatureFlagged>
      <AccountInputEdit
        {...bind('birthdate')}
        ref={birthdate}
        label={t(authMessages.birthdate)}
        placeholder={t(authMessages.dateFormat)}
        validate={isAcceptedDate}
        validationMessage={t(authMessages.invalidBirthdate)}
        isValid={isAcceptedDate(values.birthdate)}
        keyboardType="numeric"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
      />
      <TaxDetails />
    </View>
  );
}

const styles = StyleSheet.create({
  // Drawn in the line that the field above reserves for an error.
  verification: { ...Styles.rowCenterItems, gap: vp(4), marginTop: vp(-15), marginBottom: vp(10) },
  verificationText: { ...Typography.label2, color: Colors.supportSecondary700 },
});
