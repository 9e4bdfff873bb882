import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { type Credintials, InsertUserDocument } from '@/api/operations.generated';
import { runMutation } from '@/api/services/run';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { signInService } from '@/platform/services/signIn';
import { useAppDispatch } from '@/state/access';
import { ProfileStatus } from '@/state/enums/serverEnumerations';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import { clearCurrentUserData, getAuthToken } from '@/state/user/authToken';
import { type UserCheck, setUserState } from '@/state/user/userSlice';
import { fetchCompletedProfile, fetchIsPhoneNumberAvailable } from './profileChecks';
import { type CodeRequestReport, requestCode } from './requestCode';
import { enterSignInRace } from './signInRace';
import { errorCodeOf } from './verificationErrorCodes';

interface SignInResult {
  successful?: true;
  /** Another account has verified the number; the sign-in was undone. */
  phoneNumberNotAvailable?: true;
  errorCode?: string;
}

interface ProfileResult {
  successful?: true;
  errorMessage?: string;
}

/** Signs the customer in by phone, and takes them on to `redirectAfterAuth`. Nothing here throws. */
export function useAuthentication() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const checksNumberInUse = useFeatureFlag('triggerMobileVerification');
  const acceptedVerificationId = useRef<string>(undefined);

  const resetStateOnError = () => {
    acceptedVerificationId.current = undefined;
    dispatch(setUserState());
    void clearCurrentUserData();
  };

  const continueSignedIn = (profile: UserCheck, redirectAfterAuth?: string) => {
    dispatch(setUserState(profile));
    const redirectedFrom = 'LoginScreen';
    if (redirectAfterAuth === 'CheckoutScreen') {
      navigation.navigate('CartScreen', { redirectedFrom, redirectActionType: 'createOrder' });
    } else if (redirectAfterAuth === 'CartScreen') {
      navigation.navigate('CartScreen', { redirectedFrom });
    } else {
      navigateToHomeScreen({ isAfterSignIn: true });
    }
  };

  const routeByProfile = async (redirectAfterAuth?: string): Promise<SignInResult | undefined> => {
    const profile = await fetchCompletedProfile();
    if (profile) {
      continueSignedIn(profile, redirectAfterAuth);
      return { successful: true };
    }
    if (checksNumberInUse && !(await fetchIsPhoneNumberAvailable())) {
      resetStateOnError();
      return { phoneNumberNotAvailable: true };
    }
    dispatch(setUserState({ profileStatus: ProfileStatus.ProfileNotCompleted }));
    navigation.dispatch(StackActions.replace('CreateUserScreen', { redirectAfterAuth }));
    return undefined;
  };

  /** A code is valid once, so a new try after a failed profile check must not send it again. */
  const confirmCode = async (verificationId: string, code: string) => {
    if (acceptedVerificationId.current === verificationId) return;
    await signInService.signInWithCode(verificationId, code);
    acceptedVerificationId.current = verificationId;
  };

  const signIn = (verificationId: string, code: string, redirectAfterAuth?: string) =>
    confirmCode(verificationId, code)
      .then(() => routeByProfile(redirectAfterAuth))
      .catch((error: Error): SignInResult => {
        const message = redactedMessage(String(error.message), { code });
        LOG.error(`Otp confirmation could not be completed:  ${message}`);
        return { errorCode: errorCodeOf(error) };
      });

  const startPhoneNumberSignIn = (
    phoneNumber: string,
    onReport: (report: CodeRequestReport) => void,
    redirectAfterAuth: string | undefined,
    forceResend: boolean,
  ) => {
    const attempt = enterSignInRace();
    const signInAutomatically = async (verificationId: string, code: string) => {
      const result = await attempt(() => signIn(verificationId, code, redirectAfterAuth));
      if (result?.errorCode) onReport({ errorCode: result.errorCode });
    };
    requestCode(phoneNumber, {
      forceResend,
      onReport,
      onAutoVerified: (verificationId, code) => void signInAutomatically(verificationId, code),
    });
  };

  /** Resolves to nothing when profile completion has opened, or an automatic sign-in came first. */
  const completePhoneNumberSignIn = (
    verificationId: string,
    code: string,
    redirectAfterAuth?: string,
  ) => enterSignInRace()(() => signIn(verificationId, code, redirectAfterAuth));

  /** Resolves to nothing when the server takes the profile but does not report it as completed. */
  const completeUserProfile = (input: Credintials, redirectAfterAuth?: string) =>
    createProfile(input)
      .then((profile): ProfileResult | undefined => {
        if (!profile) return undefined;
        continueSignedIn(profile, redirectAfterAuth);
        return { successful: true };
      })
      .catch((error: Error): ProfileResult => {
        LOG.error('Error on completing user profile');
        return { errorMessage: error.message };
      });

  return {
    startPhoneNumberSignIn,
    completePhoneNumberSignIn,
    completeUserProfile,
    resetStateOnError,
  };
}

async function createProfile(input: Credintials): Promise<UserCheck | undefined> {
  const { data } = await runMutation(InsertUserDocument, { input });
  if (!data?.insertUser) return undefined;
  // The check needs a token that was issued after the profile was created.
  await getAuthToken({ forceRefresh: true });
  return fetchCompletedProfile();
}
