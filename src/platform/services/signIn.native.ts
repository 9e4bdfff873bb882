import { getAuth, getIdToken, signInWithPhoneNumber, signOut } from '@react-native-firebase/auth';
import { SignInError } from './signInError';
import type { PhoneConfirmation } from './signInTypes';

export type { PhoneConfirmation };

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
  signInWithPhoneNumber: async (phoneNumber: string): Promise<PhoneConfirmation> => {
    const confirmation = await signInWithPhoneNumber(getAuth(), phoneNumber);
    return {
      confirm: async (code) => {
        await confirmation.confirm(code);
      },
    };
  },
  signOut: (): Promise<void> => signOut(getAuth()),
};
