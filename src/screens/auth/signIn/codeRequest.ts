import { isValidPhoneNumber } from 'libphonenumber-js/max';
import { useEffect, useEffectEvent } from 'react';
import { BehaviorSubject } from 'rxjs';
import { buildSettings } from '@/platform/buildSettings';
import { signInService } from '@/platform/services/signIn';
import type { PhoneAuthEvent } from '@/platform/services/signInTypes';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import {
  VerificationErrorCodes as Codes,
  errorCodeOf,
  verificationErrorCodesList,
} from './verificationErrorCodes';

const AUTO_VERIFY_TIMEOUT_SECONDS = 15;

export type CodeRequestResult =
  /** The number that a code was sent to, with an id if that code is for a sign-in. */
  | { number: string; verificationId?: string; errorCode?: undefined }
  /** The error code may be empty. */
  | { errorCode: string };

interface RetrievedCode {
  number: string;
  verificationId: string;
  code: string;
}

const retrievedCode = new BehaviorSubject<RetrievedCode | undefined>(undefined);

/** Has Firebase send a sign-in code to the number. */
export const startPhoneNumberSignIn = (number: string): Promise<CodeRequestResult> =>
  new Promise((resolve) => {
    if (!isValidPhoneNumber(number)) {
      resolve({ errorCode: Codes.INVALID_PHONE_NUMBER });
      return;
    }
    retrievedCode.next(undefined);
    const masked = (message = '') => redactedMessage(message, { phoneNumber: number });

    const handleEvent = (event: PhoneAuthEvent) => {
      switch (event.state) {
        case 'CODE_SENT':
          LOG.info('Otp code has been sent successfully');
          resolve({ number, verificationId: event.verificationId });
          break;
        case 'ERROR': {
          const errorCode = event.error.code ?? '';
          const level = verificationErrorCodesList.includes(errorCode) ? 'info' : 'error';
          LOG[level](`Otp code could not be sent: ${masked(event.error.message)}`);
          resolve({ errorCode });
          break;
        }
        case 'AUTO_VERIFIED': {
          LOG.info('Otp code is auto verified, user is being auto signed-in');
          const { verificationId, code } = event;
          retrievedCode.next({ number, verificationId, code });
          // Android can recognise a phone without sending a code.
          resolve({ number, verificationId });
          break;
        }
        case 'AUTO_VERIFY_TIMEOUT':
          break;
        case 'UNKNOWN':
          LOG.debug(
            'PhoneVerify::auth listener unknown phoneAuthSnapshot.state?',
            event.nativeState,
          );
      }
    };

    try {
      signInService.setAppVerificationDisabledForTesting(
        buildSettings.FIREBASE_AUTH_VERIFICATION_DISABLED === '1',
      );
      signInService.verifyPhoneNumber(
        {
          phoneNumber: number,
          forceResend: true,
          autoVerifyTimeoutSeconds: AUTO_VERIFY_TIMEOUT_SECONDS,
        },
        handleEvent,
      );
    } catch (error) {
      LOG.error(
        `Error on trying to send otp for mobile signin: ${masked((error as Error).message)}`,
      );
      resolve({ errorCode: errorCodeOf(error) });
    }
  });

/** Calls back when the phone has read a sign-in code by itself, also if that was before mounting. */
export function useRetrievedCode(onRetrieved: (code: RetrievedCode) => void): void {
  const report = useEffectEvent(onRetrieved);
  useEffect(() => {
    const subscription = retrievedCode.subscribe((code) => {
      if (code) report(code);
    });
    return () => subscription.unsubscribe();
  }, []);
}
