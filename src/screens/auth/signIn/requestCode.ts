import { isValidPhoneNumber } from 'libphonenumber-js/max';
import { buildSettings } from '@/platform/buildSettings';
import { signInService } from '@/platform/services/signIn';
import type { PhoneAuthEvent } from '@/platform/services/signInTypes';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import {
  VerificationErrorCodes,
  errorCodeOf,
  verificationErrorCodesList,
} from './verificationErrorCodes';

const AUTO_VERIFY_TIMEOUT_SECONDS = 15;

/** One request may report twice: the verification id first, an error later. */
export type CodeRequestReport =
  | { verificationId: string; errorCode?: undefined }
  | { verificationId?: undefined; errorCode: string };

interface CodeRequestOptions {
  forceResend: boolean;
  onReport: (report: CodeRequestReport) => void;
  onAutoVerified: (verificationId: string, code: string) => void;
}

/** Has Firebase send a sign-in code to the number. */
export function requestCode(
  phoneNumber: string,
  { forceResend, onReport, onAutoVerified }: CodeRequestOptions,
): void {
  if (!isValidPhoneNumber(phoneNumber)) {
    onReport({ errorCode: VerificationErrorCodes.INVALID_PHONE_NUMBER });
    return;
  }
  const masked = (message = '') => redactedMessage(message, { phoneNumber });

  const handleEvent = (event: PhoneAuthEvent) => {
    switch (event.state) {
      case 'CODE_SENT':
        LOG.info('Otp code has been sent successfully');
        onReport({ verificationId: event.verificationId });
        break;
      case 'ERROR': {
        const errorCode = event.error.code ?? '';
        const level = verificationErrorCodesList.includes(errorCode) ? 'info' : 'error';
        LOG[level](`Otp code could not be sent: ${masked(event.error.message)}`);
        onReport({ errorCode });
        break;
      }
      case 'AUTO_VERIFIED':
        LOG.info('Otp code is auto verified, user is being auto signed-in');
        onAutoVerified(event.verificationId, event.code);
        break;
      case 'AUTO_VERIFY_TIMEOUT':
        break;
      case 'UNKNOWN':
        LOG.debug('PhoneVerify::auth listener unknown phoneAuthSnapshot.state?', event.nativeState);
    }
  };

  try {
    signInService.setAppVerificationDisabledForTesting(
      buildSettings.FIREBASE_AUTH_VERIFICATION_DISABLED === '1',
    );
    signInService.verifyPhoneNumber(
      { phoneNumber, forceResend, autoVerifyTimeoutSeconds: AUTO_VERIFY_TIMEOUT_SECONDS },
      handleEvent,
    );
  } catch (error) {
    LOG.error(`Error on trying to send otp for mobile signin: ${masked((error as Error).message)}`);
    onReport({ errorCode: errorCodeOf(error) });
  }
}
