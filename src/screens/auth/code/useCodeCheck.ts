import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { AuthStackParamList } from '@/navigation/routes';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import type { CodeRequestReport } from '../signIn/requestCode';
import { useAuthentication } from '../signIn/useAuthentication';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';
import { useMobileVerification } from '../verification/useMobileVerification';

type CodeCheck =
  | { outcome: 'failed'; errorCode?: string }
  | { outcome: 'verified' | 'signUpNumberInUse' | 'verificationNumberInUse' }
  /** `useAuthentication` has opened the next screen. */
  | { outcome: 'signedIn' };

/** Checks and resends codes, through Firebase for a sign-in or our server for a verification. */
export function useCodeCheck({
  number,
  redirectAfterAuth,
  isMobileVerification,
  verificationId: firstVerificationId = '',
}: AuthStackParamList['VerificationCodeScreen']) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { startPhoneNumberSignIn, completePhoneNumberSignIn } = useAuthentication();
  const { startMobileVerification, completeMobileVerification } = useMobileVerification();
  const [verificationId, setVerificationId] = useState(firstVerificationId);

  const signIn = async (code: string): Promise<CodeCheck> => {
    const result = await completePhoneNumberSignIn(verificationId, code, redirectAfterAuth);
    if (result?.errorCode) {
      reportFailedSignIn(number, 'Failure');
      return { outcome: 'failed', errorCode: result.errorCode };
    }
    if (result?.phoneNumberNotAvailable) {
      reportFailedSignIn(number, 'SignUp attempt - Number already in use');
      return { outcome: 'signUpNumberInUse' };
    }
    if (result?.successful) {
      AnalyticsService.trackEnterOtp({ Status: 'Success' });
      LOG.debug('Successfully logged the user in');
    }
    return { outcome: 'signedIn' };
  };

  const verify = async (code: string): Promise<CodeCheck> => {
    const { errorCode, internalErr } = await completeMobileVerification(number, code);
    if (!errorCode && !internalErr) {
      AnalyticsService.trackEnterOtp({ Status: 'Success', 'Phone Verified': true });
      return { outcome: 'verified' };
    }
    AnalyticsService.trackLoginAttempt({ 'Login Type': 'Mobile', Failed: true });
    if (errorCode === VerificationErrorCodes.PHONE_NUMBER_ALREADY_IN_USE) {
      AnalyticsService.trackEnterOtp({ Status: 'Mobile Verification - Number already in use' });
      return { outcome: 'verificationNumberInUse' };
    }
    AnalyticsService.trackEnterOtp({ Status: 'Failure', 'Phone Verified': false });
    return { outcome: 'failed', errorCode };
  };

  const resendSignInCode = () =>
    new Promise<string | undefined>((resolve) => {
      const onReport = (report: CodeRequestReport) => {
        if (report.verificationId) setVerificationId(report.verificationId);
        resolve(report.errorCode);
      };
      startPhoneNumberSignIn(number, onReport, redirectAfterAuth, true);
    });

  const resendVerificationCode = async () => {
    const { invalidPhoneNumber, internalErr } = await startMobileVerification(number);
    return invalidPhoneNumber || internalErr ? VerificationErrorCodes.INTERNAL_ERROR : undefined;
  };

  return {
    checkCode: isMobileVerification && isLoggedIn ? verify : signIn,
    /** Resolves to an error code, which may be empty; to undefined when the code was sent. */
    resendCode: isMobileVerification ? resendVerificationCode : resendSignInCode,
  };
}

function reportFailedSignIn(phoneNumber: string, status: string): void {
  AnalyticsService.trackLoginFailed({ phoneNumber });
  AnalyticsService.trackEnterOtp({ Status: status });
  LOG.info('Failed logging the user in');
}
