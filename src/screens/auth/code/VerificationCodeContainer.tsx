import { useNavigation } from '@react-navigation/native';
import { defineMessages, useIntl } from 'react-intl';
import type { AuthStackParamList } from '@/navigation/routes';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { authMessages, codeRequestError } from '../messages';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';
import { CompleteProfileErrorModal } from '../verification/CompleteProfileErrorModal';
import { MobileVerificationRequestModal } from '../verification/MobileVerificationRequestModal';
import { AuthVerificationInput } from './AuthVerificationInput';
import { useCodeCheck } from './useCodeCheck';
import { useCountdown } from './useCountdown';
import { VerificationCodeInput } from './VerificationCodeInput';

const RESEND_DELAY_SECONDS = 30;

const errors = defineMessages({
  incorrect: { id: '3XmT/D', defaultMessage: 'Incorrect code. Please try again' },
  expired: { defaultMessage: 'This code has expired. Please request a new one' },
  tooMany: {
    id: 'Lp5cDV',
    defaultMessage: 'Too many failed attempts. Please try again a bit later',
  },
  other: { id: 'CbK463', defaultMessage: 'Something went wrong, please try again.' },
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
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const hasMobileVerification = useFeatureFlag('triggerMobileVerification');
  const codeCheck = useCodeCheck(params, () => onComplete(true));
  const { code, failure, resendErrorCode, numberInUse, closeNumberInUse } = codeCheck;
  const { seconds, restart } = useCountdown(RESEND_DELAY_SECONDS, codeCheck.clearFailure);
  const errorMessage = failure ? formatMessage(errorFor(failure.errorCode)) : '';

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
        title={formatMessage({ id: 'POXZC6', defaultMessage: 'Enter the Verification Code' })}
        instructions={formatMessage({
          id: 'S7cxu0',
          defaultMessage: 'Please enter the 6-digit code sent to:',
        })}
        phoneNumber={params.number}
        code={code}
        onCodeChanged={codeCheck.changeCode}
        errorMessage={errorMessage}
      />
      <AuthVerificationInput
        code={code}
        errorMessage={errorMessage}
        resendError={
          resendErrorCode === undefined ? '' : formatMessage(codeRequestError(resendErrorCode))
        }
        loading={codeCheck.isChecking}
        seconds={seconds}
        maxSeconds={RESEND_DELAY_SECONDS}
        codeSentLabel={formatMessage({ id: 'LINmOC', defaultMessage: 'Code sent.' }, { seconds })}
        resendLabel={formatMessage({ id: 'vNtoE0', defaultMessage: 'Send again.' })}
        submitLabel={formatMessage({ id: 'wJTtz6', defaultMessage: 'Next' })}
        onResend={resend}
        onSubmit={codeCheck.check}
      />
      {numberInUse === 'signUp' && (
        <CompleteProfileErrorModal
          title={formatMessage(authMessages.completeProfile)}
          subTitle={formatMessage({
            id: '0UOHif',
            defaultMessage:
              "We're sorry, we're unable to save your profile because this phone number is already verified by another account. Please login with that account.",
          })}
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
