import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { validateNumberRgx } from '@/checkout/validators/patterns';
import type { AuthStackParamList } from '@/navigation/routes';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { Toast, ToastIcon, generateTestID } from '@/ui';
import { Colors } from '@/ui/theme';
import { formStyles } from '../AuthPage';
import { authMessages, codeRequestError } from '../messages';
import type { CodeRequestReport } from '../signIn/requestCode';
import { useAuthentication } from '../signIn/useAuthentication';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';
import { useMobileVerification } from '../verification/useMobileVerification';
import { LoginNumberInput } from './LoginNumberInput';
import { toFullNumber } from './phoneNumbers';

/** Starts a verification of a signed-in customer's number; for a guest, a sign-in. */
export function RequestNumberContainer({
  redirectAfterAuth,
  isMobileVerification,
  sourceScreen,
}: NonNullable<AuthStackParamList['RequestNumberScreen']>) {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { startPhoneNumberSignIn } = useAuthentication();
  const { startMobileVerification } = useMobileVerification();
  const [status, setStatus] = useState<'idle' | 'loading' | 'incorrectNumber'>('idle');
  const [failure, setFailure] = useState('');

  const fail = (errorCode?: string) => {
    setStatus('idle');
    setFailure(formatMessage(codeRequestError(errorCode)));
  };
  const openCodeScreen = (params: AuthStackParamList['VerificationCodeScreen']) => {
    setStatus('idle');
    // The customer may have left while the request ran.
    if (navigation.isFocused()) navigation.navigate('VerificationCodeScreen', params);
  };

  const verify = async (number: string) => {
    const { invalidPhoneNumber, internalErr } = await startMobileVerification(number);
    if (invalidPhoneNumber) setStatus('incorrectNumber');
    else if (internalErr) fail();
    else openCodeScreen({ number, isMobileVerification, redirectAfterAuth, sourceScreen });
  };

  const signIn = (number: string) => {
    const onReport = ({ verificationId, errorCode }: CodeRequestReport) => {
      const isIncorrect = errorCode === VerificationErrorCodes.INVALID_PHONE_NUMBER_FIREBASE;
      if (verificationId) openCodeScreen({ number, redirectAfterAuth, verificationId });
      else if (isIncorrect) setStatus('incorrectNumber');
      else fail(errorCode);
    };
    startPhoneNumberSignIn(number, onReport, redirectAfterAuth, true);
  };

  const submit = (dialCode: string, digits: string) => {
    AnalyticsService.trackEnterPhoneNumber();
    Keyboard.dismiss();
    setStatus('loading');
    const number = toFullNumber(dialCode, digits);
    if (!validateNumberRgx.test(number)) setStatus('incorrectNumber');
    else if (isLoggedIn && isMobileVerification) void verify(number);
    else signIn(number);
  };

  return (
    <View {...generateTestID('numberContainer')} style={styles.container}>
      <Toast
        visible={failure !== ''}
        text={failure}
        iconName={ToastIcon.notificationError}
        iconColor={Colors.systemError400}
        containerStyle={formStyles.errorToast}
      />
      <Text
        role="heading"
        {...generateTestID('provide-phone-number-text')}
        style={formStyles.title}
      >
        {formatMessage({ id: 'LEmBxF', defaultMessage: 'Provide Your Phone Number' })}
      </Text>
      <LoginNumberInput
        loading={status === 'loading'}
        errorMessage={
          status === 'incorrectNumber' ? formatMessage(authMessages.incorrectNumber) : ''
        }
        submitLabel={formatMessage({ id: 'pz1v44', defaultMessage: 'Next' })}
        onSubmit={submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({ container: { flexGrow: 1 } });
