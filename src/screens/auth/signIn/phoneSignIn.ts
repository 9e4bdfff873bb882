import { CombinedGraphQLErrors, ServerError } from '@apollo/client';
import { type Credintials, InsertUserDocument } from '@/api/operations.generated';
import { runMutation } from '@/api/services/run';
import { becomeGuest } from '@/session/logOutUser';
import { getState } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import { ProfileStatus } from '@/state/schemaEnums.generated';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import { confirmSignInCode, getAuthToken, isAcceptedCode } from '@/state/user/authToken';
import { selectIsGuest } from '@/state/user/userSelectors';
import type { UserCheck } from '@/state/user/userSlice';
import { fetchCompletedProfile, fetchIsPhoneNumberAvailable } from './profileChecks';
import { errorCodeOf } from './verificationErrorCodes';

interface SignInResult {
  /** Whom to sign in; without a `user`, the profile must be completed first. */
  profile?: UserCheck;
  /** Another account has verified the number; the sign-in was undone. */
  phoneNumberNotAvailable?: true;
  errorCode?: string;
}

/** Checks the code and the profile. The customer is signed in only when the store has `profile`. */
export async function completePhoneNumberSignIn(
  verificationId: string,
  code: string,
): Promise<SignInResult> {
  // Also ends a start-up check that would restore the last customer beside the new one.
  if (!selectIsGuest(getState())) becomeGuest();
  try {
    const token = await confirmSignInCode(verificationId, code);
    const profile = await fetchCompletedProfile(token);
    const checksNumberInUse = selectFeatureFlags(getState()).triggerMobileVerification?.isEnabled;
    const isNumberInUse =
      !profile && checksNumberInUse && !(await fetchIsPhoneNumberAvailable(token));
    if (!isAcceptedCode(verificationId)) throw new Error('A sign-out or another sign-in followed');
    if (isNumberInUse) {
      becomeGuest();
      return { phoneNumberNotAvailable: true };
    }
    return { profile: profile ?? { profileStatus: ProfileStatus.ProfileNotCompleted } };
  } catch (error) {
    const message = redactedMessage((error as Error).message, { code });
    LOG.error(`Otp confirmation could not be completed:  ${message}`);
    return { errorCode: errorCodeOf(error) };
  }
}

interface ProfileResult {
  /** Undefined when the server takes the profile but does not report it as completed. */
  profile?: UserCheck;
  errorMessage?: string;
}

/** The check needs a token that was issued after the profile was created. */
const fetchNewProfile = async (): Promise<UserCheck | undefined> =>
  fetchCompletedProfile(await getAuthToken({ forceRefresh: true }));

export async function completeUserProfile(input: Credintials): Promise<ProfileResult> {
  try {
    const { data } = await runMutation(InsertUserDocument, { input });
    return data?.insertUser ? { profile: await fetchNewProfile() } : {};
  } catch (error) {
    // The server may refuse the profile because an earlier request, whose response was lost, has created it.
    const isRefused = CombinedGraphQLErrors.is(error) || ServerError.is(error);
    const profile = isRefused ? await fetchNewProfile().catch(() => undefined) : undefined;
    if (profile) return { profile };
    LOG.error('Error on completing user profile');
    return { errorMessage: (error as Error).message };
  }
}
