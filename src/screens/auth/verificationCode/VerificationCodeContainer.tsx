import { useNavigation } from '@react-navigation/native';
import { defineMessages } from 'react-intl';
import { useText } from '@/i18n/useText';
import type { AuthStackParamList } from '@/navigation/routes';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { authMessages, codeRequestError } from '../messages';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';
import { MobileVerificationRequestModal } from '../verification/MobileVerificationRequestModal';
import { AuthVerificationInput } from './AuthVerificationInput';
import { CompleteProfileErrorModal } from './CompleteProfileErrorModal';
import { useCodeCheck } from './useCodeCheck';
import { useCountdown } from './useCountdown';
import { VerificationCodeInput } from './VerificationCodeInput';

const RESEND_DELAY_SECONDS = 30;

const errors = defineMessages({
  incorrect: { defaultMessage: 'Incorrect code. Please try again' },
  expired: { defaultMessage: 'This code has expired. Please request a new one' },
  tooMany: {
    defaultMessage: 'Too many failed attempts. Please try again a bit later',
  },
  other: { defaultMessage: 'Something went wrong, please try again.' },
});

function errorFor(errorCode: string | undefined) {
  switch (errorCode) {
    case VerificationErrorCodes.OTP_CODE_EXPIRED:
      return errors.expired;
    case VerificationErrorCodes.INVALID_OTP_CODE_FIREBASE:
      return errors.incorrect;
    case VerificationErrorCodes.MANY_ATTEMPTS_FIREBASE:
      return errors.tooMany;
    default:
      return errors.other;
  }
}

type VerificationCodeContainerProps = AuthStackParamList['VerificationCodeScreen'] & {
  /** Leaves the flow: with true after a verification, without after a cancelled sign-up. */
  onComplete: (popUpMobileVerifiedInfo?: boolean) => void;
};

export function VerificationCodeContainer({
  onComplete,
  ...params
}: VerificationCodeContainerProps) {
  const t = useText();
  const navigation = useNavigation();
  const hasMobileVerification = useFeatureFlag('triggerMobileVerification');
  const codeCheck = useCodeCheck(params, () => onComplete(true));
  const { code, failure, resendErrorCode, numberInUse, closeNumberInUse } = codeCheck;
  const { seconds, restart } = useCountdown(RESEND_DELAY_SECONDS, codeCheck.clearFailure);
  const errorMessage = failure ? t(errorFor(failure.errorCode)) : '';

  const resend = () => {
    restart();
    codeCheck.resend();
  };
  const cancelSignUp = () => {
    closeNumberInUse();
    onComplete();
  };

  return (
    <>
      <VerificationCodeInput
        title={t('Enter the Verification Code')}
        instructions={t('Please enter the 6-digit code sent to:')}
        phoneNumber={params.number}
        code={code}
        onCodeChanged={codeCheck.changeCode}
        errorMessage={errorMessage}
      />
      <AuthVerificationInput
        code={code}
        errorMessage={errorMessage}
        resendError={resendErrorCode === undefined ? '' : t(codeRequestError(resendErrorCode))}
        loading={codeCheck.isChecking}
        seconds={seconds}
        maxSeconds={RESEND_DELAY_SECONDS}
        codeSentLabel={t('Code sent.', { seconds })}
        resendLabel={t('Send again.')}
        submitLabel={t('Next')}
        onResend={resend}
        onSubmit={codeCheck.check}
      />
      {numberInUse === 'signUp' && (
        <CompleteProfileErrorModal
          title={t(authMessages.completeProfile)}
          subTitle={t(
            "We're sorry, we're unable to save your profile because this phone number is already verified by another account. Please login with that account.",
          )}
          onLeftPress={cancelSignUp}
          onRightPress={() => navigation.goBack()}
        />
      )}
      {hasMobileVerification && (
        <MobileVerificationRequestModal
          isErrorModal
          open={numberInUse === 'verification'}
          setOpen={closeNumberInUse}
          redirectAfterAuth={params.redirectAfterAuth}
          sourceScreen={params.sourceScreen}
        />
      )}
    </>
  );
}
