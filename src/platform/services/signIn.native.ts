import {
  PhoneAuthProvider,
  type PhoneAuthSnapshot,
  getAuth,
  getIdToken,
  signInWithCredential,
  signOut,
  verifyPhoneNumber,
} from '@react-native-firebase/auth';
import { SignInError } from './signInError';
import type { CodeRequest, PhoneAuthEvent } from './signInTypes';

function toEvent({ state, verificationId, code, error }: PhoneAuthSnapshot): PhoneAuthEvent {
  switch (state) {
    case 'sent':
      return { state: 'CODE_SENT', verificationId };
    case 'verified':
      // After an instant verification both are null, and the SDK needs them back unchanged.
      return { state: 'AUTO_VERIFIED', verificationId, code: code as string };
    case 'timeout':
      return { state: 'AUTO_VERIFY_TIMEOUT' };
    case 'error':
      return { state: 'ERROR', error: error ?? {} };
    default:
      return { state: 'UNKNOWN', nativeState: state };
  }
}

/** Phone-number sign-in. */
export const signInService = {
  /** Fails with "auth/no-current-user" when nobody is signed in. */
  getIdToken: async (forceRefresh = false): Promise<string> => {
    const user = getAuth().currentUser;
    if (!user) throw new SignInError('auth/no-current-user', 'No user is signed in');
    return getIdToken(user, forceRefresh);
  },
  /** The provider of the current user's first provider record, such as "phone". */
  getProviderId: (): string | undefined => getAuth().currentUser?.providerData[0]?.providerId,
  setAppVerificationDisabledForTesting: (isDisabled: boolean): void => {
    getAuth().settings.appVerificationDisabledForTesting = isDisabled;
  },
  verifyPhoneNumber: (
    { phoneNumber, autoVerifyTimeoutSeconds, forceResend }: CodeRequest,
    listener: (event: PhoneAuthEvent) => void,
  ): void => {
    void verifyPhoneNumber(getAuth(), phoneNumber, autoVerifyTimeoutSeconds, forceResend).on(
      'state_changed',
      (snapshot) => listener(toEvent(snapshot)),
    );
  },
  signInWithCode: async (verificationId: string, code: string): Promise<void> => {
    try {
      await signInWithCredential(getAuth(), PhoneAuthProvider.credential(verificationId, code));
    } catch (error) {
      // The native SDKs call an expired code an expired session.
      if ((error as SignInError).code !== 'auth/session-expired') throw error;
      throw new SignInError('auth/code-expired', (error as Error).message);
    }
  },
  signOut: (): Promise<void> => signOut(getAuth()),
};
