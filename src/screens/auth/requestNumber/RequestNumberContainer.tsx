import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { validateNumberRgx } from '@/lib/validators/patterns';
import type { AuthStackParamList } from '@/navigation/routes';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
import { Toast, ToastIcon, generateTestID } from '@/ui';
import { formStyles } from '../AuthPage';
import { authMessages, codeRequestError } from '../messages';
import { toFullNumber } from '../number/phoneNumbers';
import { useAuthentication } from '../signIn/useAuthentication';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';
import { requestVerificationCode } from '../verification/useMobileVerification';
import { LoginNumberInput } from './LoginNumberInput';

/** Starts a verification of a signed-in customer's number; for a guest, a sign-in. */
export function RequestNumberContainer({
  redirectAfterAuth,
  isMobileVerification,
  sourceScreen,
}: NonNullable<AuthStackParamList['RequestNumberScreen']>) {
  const t = useText();
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isVerification = isLoggedIn && isMobileVerification;
  const { startPhoneNumberSignIn } = useAuthentication();
  const [isIncorrect, setIsIncorrect] = useState(false);
  const [failure, setFailure] = useState('');

  const [requestCode, isRequesting] = useRequest(
    isVerification ? requestVerificationCode : startPhoneNumberSignIn,
    {
      onDone: (result) => {
        if (result.errorCode === undefined) {
          navigation.navigate('VerificationCodeScreen', {
            ...result,
            redirectAfterAuth,
            ...(isVerification && { isMobileVerification, sourceScreen }),
          });
        } else if (result.errorCode === VerificationErrorCodes.INVALID_PHONE_NUMBER_FIREBASE) {
          setIsIncorrect(true);
        } else {
          setFailure(t(codeRequestError(result.errorCode)));
        }
      },
    },
  );

  const submit = (dialCode: string, digits: string) => {
    AnalyticsService.trackEnterPhoneNumber();
    Keyboard.dismiss();
    setFailure('');
    const number = toFullNumber(dialCode, digits);
    const isPossible = validateNumberRgx.test(number);
    setIsIncorrect(!isPossible);
    if (isPossible) requestCode(number);
  };

  return (
    <View {...generateTestID('numberContainer')} style={styles.container}>
      <Toast
        kind="error"
        visible={failure !== ''}
        text={failure}
        iconName={ToastIcon.notificationError}
      />
      <Text
        role="heading"
        {...generateTestID('provide-phone-number-text')}
        style={formStyles.title}
      >
        {t('Provide Your Phone Number')}
      </Text>
      <LoginNumberInput
        loading={isRequesting}
        errorMessage={isIncorrect ? t(authMessages.incorrectNumber) : ''}
        submitLabel={t('Next')}
        onSubmit={submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({ container: { flexGrow: 1 } });
