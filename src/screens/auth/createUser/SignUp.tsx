import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { hasErrors } from '@/lib/formErrors';
import { trimTexts } from '@/lib/trimTexts';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Checkbox, GeneralButton, Toast } from '@/ui';
import { Typography, vp } from '@/ui/theme';
import { formStyles } from '../AuthPage';
import { PhoneNumberInput } from '../number/PhoneNumberInput';
import { toFullNumber } from '../number/phoneNumbers';
import { PersonalFields } from './PersonalFields';
import { type PersonalDetails, signUpErrors } from './signUpErrors';
import { TermsConsent } from './TermsConsent';

export interface SignUpValues extends PersonalDetails {
  newsLetterIsChecked: boolean;
  /** "+" alone when the form asks for no number. */
  phoneNumber: string;
}

interface SignUpProps {
  /** A phone sign-in is asked for names and e-mail, any other provider for a number. */
  isSmsCompleteProfile: boolean;
  shouldShowNewLetter: boolean;
  phoneErrorMessage: string;
  loading: boolean;
  hasError: boolean;
  errorMessage?: string;
  /** Closes the failure toast. */
  onClose: () => void;
  onPress: (values: SignUpValues) => void;
}

export function SignUp({
  isSmsCompleteProfile,
  shouldShowNewLetter,
  phoneErrorMessage,
  loading,
  hasError,
  errorMessage,
  onClose,
  onPress,
}: SignUpProps) {
  const t = useText();
  const asksBirthdate = useFeatureFlag('showAgeVerificationAfterLogin');
  const [typed, setTyped] = useState({ firstName: '', lastName: '', email: '', birthdate: '' });
  const [numberValue, setNumberValue] = useState('');
  const [prefixFallback, setPrefixFallback] = useState('');
  const [wantsNewsletter, setWantsNewsletter] = useState(false);
  const [terms, setTerms] = useState<'untouched' | 'accepted' | 'missing'>('untouched');
  const details = trimTexts(typed);
  const errors = signUpErrors(details, asksBirthdate);
  const isComplete = isSmsCompleteProfile ? !hasErrors(errors) : numberValue !== '';

  const submit = () => {
    if (terms !== 'accepted') {
      setTerms('missing');
      return;
    }
    onPress({
      ...details,
      birthdate: asksBirthdate ? details.birthdate : '',
      newsLetterIsChecked: shouldShowNewLetter ? wantsNewsletter : true,
      phoneNumber: toFullNumber(prefixFallback, numberValue),
    });
  };

  return (
    <>
      <Text role="heading" style={formStyles.title}>
        {isSmsCompleteProfile
          ? t("Hey, let's complete your profile?")
          : t('Complete your profile by entering your phone number below')}
      </Text>
      {isSmsCompleteProfile ? (
        <PersonalFields
          details={typed}
          errors={errors}
          asksBirthdate={asksBirthdate}
          onChange={(change) => setTyped((current) => ({ ...current, ...change }))}
        />
      ) : (
        <PhoneNumberInput
          numberValue={numberValue}
          setNumberValue={setNumberValue}
          setPrefixFallback={setPrefixFallback}
          errorMessage={phoneErrorMessage}
        />
      )}
      <View style={styles.consents}>
        {shouldShowNewLetter && (
          <Checkbox
            label={t('I agree to receive marketing information and deals from {appName}.', {
              appName: APP_NAME,
            })}
            labelStyle={Typography.subtitle2}
            value={wantsNewsletter}
            onValueChange={setWantsNewsletter}
          />
        )}
        <TermsConsent
          isAccepted={terms === 'accepted'}
          hasError={terms === 'missing'}
          onChange={(isAccepted) => setTerms(isAccepted ? 'accepted' : 'missing')}
        />
        <Toast
          kind="error"
          visible={hasError}
          text={errorMessage}
          shouldShowX
          autoClose
          handleClose={onClose}
        />
      </View>
      <GeneralButton
        label={t('Complete')}
        disabled={!isComplete}
        shouldShowLoading={loading}
        onPress={submit}
        containerStyle={formStyles.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({ consents: { gap: vp(20), marginTop: vp(20) } });
