import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { AccountInput, authMessages, formatNational } from '@/screens/auth';
import { useAppSelector } from '@/state/access';
import { FeatureFlagged } from '@/state/flags/FeatureFlagged';
import { selectUser } from '@/state/user/userSelectors';
import { Icon, type TextFieldHandle } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { AccountInputEdit } from './AccountInputEdit';
import { EDITABLE_FIELDS, type EditableField } from './profileErrors';
import { TaxDetails } from './TaxDetails';
import type { ProfileForm } from './useProfileForm';

interface AccountProfileDetailsProps {
  form: ProfileForm;
  /** Called with the upper edge of the last field when it is edited. */
  onLastFieldEdited: (top: number) => void;
}

export function AccountProfileDetails({ form, onLastFieldEdited }: AccountProfileDetailsProps) {
  const t = useText();
  const { email = '', phoneNumber = '', isPhoneVerified } = useAppSelector(selectUser);
  const { values, errors, editing } = form;

  const firstName = useRef<TextFieldHandle>(null);
  const lastName = useRef<TextFieldHandle>(null);
  const birthdate = useRef<TextFieldHandle>(null);
  const birthdateTop = useRef(0);
  // The last field in edit mode ends up with the focus.
  useEffect(() => {
    const inputs = { firstName, lastName, birthdate };
    for (const field of EDITABLE_FIELDS) {
      if (editing[field]) inputs[field].current?.focus();
      else inputs[field].current?.blur();
    }
  }, [editing]);
  const reportLastField = useEffectEvent(() => onLastFieldEdited(birthdateTop.current));
  useEffect(() => {
    if (editing.birthdate) reportLastField();
  }, [editing.birthdate]);

  const bind = (field: EditableField) => ({
    label: t(authMessages[field]),
    value: values[field],
    error: errors[field] && t(errors[field]),
    onChangeText: (text: string) => form.change(field, text),
    editable: editing[field],
    onEditPress: () => form.toggleEditing(field),
  });

  return (
    <View>
      <AccountInputEdit {...bind('firstName')} ref={firstName} testID="first-name-input" />
      <AccountInputEdit {...bind('lastName')} ref={lastName} testID="last-name-input" />
      <AccountInput
        testID="email-input"
        label={t(authMessages.email)}
        value={email}
        editable={false}
        multiline
      />
      <AccountInput
        testID="phone-number-input"
        label={t('Phone Number')}
        value={formatNational(phoneNumber) ?? ''}
        editable={false}
      />
      <FeatureFlagged flag="triggerMobileVerification">
        <View style={styles.verification}>
          {isPhoneVerified && <Icon name="ok" size={vp(14)} color={Colors.systemSuccess400} />}
          <Text style={styles.verificationText}>
            {isPhoneVerified ? t('Phone number verified') : t('Phone number not verified')}
          </Text>
        </View>
      </FeatureFlagged>
      <View
        onLayout={({ nativeEvent: { layout } }) => {
          birthdateTop.current = layout.y;
        }}
      >
        <AccountInputEdit
          {...bind('birthdate')}
          ref={birthdate}
          placeholder={t(authMessages.dateFormat)}
          keyboardType="numeric"
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
        />
      </View>
      <TaxDetails />
    </View>
  );
}

const styles = StyleSheet.create({
  // Drawn in the line that the field above reserves for an error.
  verification: { ...Styles.rowCenterItems, gap: vp(4), marginTop: vp(-15), marginBottom: vp(10) },
  verificationText: { ...Typography.label2, color: Colors.supportSecondary700 },
});
