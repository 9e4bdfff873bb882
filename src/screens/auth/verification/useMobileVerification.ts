import {
  CompletePhoneNumberVerificationDocument,
  StartPhoneNumberVerificationDocument,
} from '@/api/operations.generated';
import { runMutation } from '@/api/services/run';
import { withTimeout } from '@/lib/withTimeout';
import { dispatch, getState } from '@/state/access';
import { LOG, type LogLevel } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { selectUser } from '@/state/user/userSelectors';
import { setUserState, updateUserState } from '@/state/user/userSlice';
import type { CodeRequestResult } from '../signIn/codeRequest';
import { fetchCompletedProfile } from '../signIn/profileChecks';
import { VerificationErrorCodes as Codes } from '../signIn/verificationErrorCodes';

/** Empty when a code is on its way. */
interface StartResult {
  invalidPhoneNumber?: true;
  internalErr?: true;
}

/** Empty when the phone is verified. */
interface CompleteResult {
  errorCode?: string;
  internalErr?: true;
}

const logFor = (phoneNumber: string) => (level: LogLevel, text: string) =>
  LOG[level](`${text} phone number: ${redactedMessage(phoneNumber, { phoneNumber })}`);

async function startMobileVerification(phoneNumber: string): Promise<StartResult> {
  const log = logFor(phoneNumber);
  log('info', 'Sending OTP code for mobile verification,');
  const response = await runMutation(StartPhoneNumberVerificationDocument, { phoneNumber }).catch(
    () => undefined,
  );
  const result = response?.data?.startPhoneNumberVerification;
  if (!result) return { internalErr: true };
  if (!result.error) return {};

  switch (result.errorCode) {
    case Codes.INVALID_PHONE_NUMBER:
      log('info', 'Invalid phone number provided for mobile verification,');
      return { invalidPhoneNumber: true };
    case Codes.MAX_SEND_ATTEMPTS:
      // The last code that was sent may still be valid.
      log('warn', 'Max send attempts reached');
      return {};
    default:
      log('error', 'Mobile verification internal error while sending OTP,');
      return { internalErr: true };
  }
}

async function completeMobileVerification(
  phoneNumber: string,
  code: string,
): Promise<CompleteResult> {
  const user = selectUser(getState());
  // The code is valid once, and a covered screen has missed its result.
  if (user.isPhoneVerified && user.phoneNumber === phoneNumber) return {};
  const failure = await checkVerificationCode(phoneNumber, code);
  if (!failure) {
    await dispatch(reloadVerifiedUser());
    return {};
  }
  // This check or an earlier one may have used up the right code, and its response was lost.
  const answer = await withTimeout(dispatch(findVerification(phoneNumber)));
  return answer?.payload === true ? {} : failure;
}

/** Undefined when the server accepts the code. */
async function checkVerificationCode(
  phoneNumber: string,
  code: string,
): Promise<CompleteResult | undefined> {
  const log = logFor(phoneNumber);
  log('info', 'Verifying OTP code for mobile verification,');
  const response = await runMutation(CompletePhoneNumberVerificationDocument, {
    phoneNumber,
    code,
  }).catch(() => undefined);
  const result = response?.data?.completePhoneNumberVerification;
  if (!result) return { internalErr: true };
  if (!result.error) {
    log('info', 'Mobile verification is completed successfully,');
    return undefined;
  }

  switch (result.errorCode) {
    case Codes.INVALID_OTP_CODE:
      log('info', 'Invalid OTP code is provided for mobile verification,');
      return { errorCode: Codes.INVALID_OTP_CODE_FIREBASE };
    case Codes.MAX_SEND_ATTEMPTS:
    case Codes.MAX_CHECK_OTP_ATTEMPTS:
      log('warn', 'Too many attempts on verifying OTP,');
      return { errorCode: Codes.MANY_ATTEMPTS_FIREBASE };
    case Codes.PHONE_NUMBER_ALREADY_IN_USE:
      log('warn', 'Phone number already is verified by another account,');
      return { errorCode: Codes.PHONE_NUMBER_ALREADY_IN_USE };
    default:
      log('error', 'Mobile verification internal error while verifying OTP,');
      return { internalErr: true };
  }
}

/** When the reload fails, the customer is kept, now verified. */
const reloadVerifiedUser = createCustomerThunk(
  'user/reloadVerified',
  async (_: void, { dispatch: dispatchAsOwner }) => {
    const profile = await fetchCompletedProfile().catch(() => undefined);
    dispatchAsOwner(profile ? setUserState(profile) : updateUserState({ isPhoneVerified: true }));
  },
);

/** Whether the account has the number as verified; if so, the store gets the account. */
const findVerification = createCustomerThunk(
  'user/findVerification',
  async (phoneNumber: string, { dispatch: dispatchAsOwner }) => {
    const profile = await fetchCompletedProfile().catch(() => undefined);
    const isVerified =
      profile?.user?.phone_verified === true && profile.user.phone_number === phoneNumber;
    if (isVerified) dispatchAsOwner(setUserState(profile));
    return isVerified;
  },
);

/** The counterpart of `startPhoneNumberSignIn` for a customer who is signed in. */
export async function requestVerificationCode(number: string): Promise<CodeRequestResult> {
  const { invalidPhoneNumber, internalErr } = await startMobileVerification(number);
  if (invalidPhoneNumber) return { errorCode: Codes.INVALID_PHONE_NUMBER_FIREBASE };
  return internalErr ? { errorCode: Codes.INTERNAL_ERROR } : { number };
}

const mobileVerification = { startMobileVerification, completeMobileVerification };

/** Lets a signed-in customer prove to our own server that a number is theirs. Nothing here throws. */
export const useMobileVerification = () => mobileVerification;
