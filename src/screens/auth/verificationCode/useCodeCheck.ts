import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { nonNumeric } from '@/lib/validators/patterns';
import type { AuthStackParamList } from '@/navigation/routes';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { abandonSignIn } from '@/state/user/authToken';
import { useRequest } from '@/state/useRequest';
import { CODE_MAX_LENGTH } from '@/ui';
import { useRetrievedCode } from '../signIn/codeRequest';
import { useAuthentication } from '../signIn/useAuthentication';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';
import {
  requestVerificationCode,
  useMobileVerification,
} from '../verification/useMobileVerification';

/** The code typed or read, checked by Firebase for a sign-in and by our server for a verification. */
export function useCodeCheck(
  {
    number,
    redirectAfterAuth,
    isMobileVerification,
    verificationId: firstVerificationId = '',
  }: AuthStackParamList['VerificationCodeScreen'],
  onVerified: () => void,
) {
  const isVerification = useAppSelector(selectIsLoggedIn) && Boolean(isMobileVerification);
  const { startPhoneNumberSignIn, completePhoneNumberSignIn, enter } = useAuthentication();
  const { completeMobileVerification } = useMobileVerification();
  const [verificationId, setVerificationId] = useState(firstVerificationId);
  const [code, setCode] = useState('');
  const [failure, setFailure] = useState<{ errorCode?: string }>();
  /** Undefined unless the resend has failed; empty for a failure without a code. */
  const [resendErrorCode, setResendErrorCode] = useState<string>();
  const [numberInUse, setNumberInUse] = useState<'signUp' | 'verification'>();

  // In both checks the latest code counts: one that the phone has read, or the customer corrected,
  // replaces one that was mistyped just before.
  const [signIn, isSigningIn] = useRequest(completePhoneNumberSignIn, {
    latestWins: true,
    onDone: ({ profile, phoneNumberNotAvailable, errorCode }) => {
      if (profile) {
        if (profile.user) AnalyticsService.trackEnterOtp({ Status: 'Success' });
        enter(profile, redirectAfterAuth);
        return;
      }
      AnalyticsService.trackLoginFailed({ phoneNumber: number });
      AnalyticsService.trackEnterOtp({
        Status: phoneNumberNotAvailable ? 'SignUp attempt - Number already in use' : 'Failure',
      });
      LOG.info('Failed logging the user in');
      if (phoneNumberNotAvailable) setNumberInUse('signUp');
      else setFailure({ errorCode });
    },
  });

  const [verify, isVerifying] = useRequest(completeMobileVerification, {
    latestWins: true,
    onDone: ({ errorCode, internalErr }) => {
      if (!errorCode && !internalErr) {
        AnalyticsService.trackEnterOtp({ Status: 'Success', 'Phone Verified': true });
        onVerified();
        return;
      }
      AnalyticsService.trackLoginAttempt({ 'Login Type': 'Mobile', Failed: true });
      if (errorCode === VerificationErrorCodes.PHONE_NUMBER_ALREADY_IN_USE) {
        AnalyticsService.trackEnterOtp({ Status: 'Mobile Verification - Number already in use' });
        setNumberInUse('verification');
      } else {
        AnalyticsService.trackEnterOtp({ Status: 'Failure', 'Phone Verified': false });
        setFailure({ errorCode });
      }
    },
  });

  const [requestCode] = useRequest(
    isVerification ? requestVerificationCode : startPhoneNumberSignIn,
    {
      latestWins: true,
      onDone: (result) => {
        if (result.errorCode === undefined) setVerificationId(result.verificationId ?? '');
        else setResendErrorCode(result.errorCode);
      },
    },
  );

  useRetrievedCode((retrieved) => {
    if (isVerification || retrieved.number !== number) return;
    // Android has none to show when it recognises the phone itself.
    setCode(retrieved.code || '');
    signIn(retrieved.verificationId, retrieved.code);
  });

  // Going back cancels the sign-in, also while its code is being checked.
  useEffect(() => () => void abandonSignIn(), []);

  const check = (digits: string) =>
    isVerification ? verify(number, digits) : signIn(verificationId, digits);

  return {
    code,
    failure,
    resendErrorCode,
    numberInUse,
    isChecking: isSigningIn || isVerifying,
    check,
    clearFailure: () => setFailure(undefined),
    closeNumberInUse: () => setNumberInUse(undefined),
    changeCode: (text: string) => {
      if (text.length >= CODE_MAX_LENGTH - 1) setFailure(undefined);
      const digits = text.replace(nonNumeric, '');
      setCode(digits);
      if (digits.length !== CODE_MAX_LENGTH) return;
      Keyboard.dismiss();
      check(digits);
    },
    resend: () => {
      setCode('');
      setFailure(undefined);
      setResendErrorCode(undefined);
      requestCode(number);
    },
  };
}
