import { keyValueStore } from '../device/keyValueStore';
import { SERVER_ORIGIN } from './serverOrigin';
import { SignInError } from './signInError';
import type { PhoneConfirmation } from './signInTypes';

export type { PhoneConfirmation };

const TOKEN_KEY = 'signIn.token';

async function post(path: string, body: object): Promise<{ token?: string }> {
  const response = await fetch(`${SERVER_ORIGIN}/sign-in/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  const result = (await response.json()) as { token?: string; code?: string; message?: string };
  if (response.ok) return result;
  throw new SignInError(result.code ?? 'auth/unknown', result.message ?? 'Sign-in failed');
}

/** Phone-number sign-in against the development server; the token is kept in `keyValueStore`. */
export const signInService = {
  /** Fails with "auth/no-current-user" when nobody is signed in. */
  getIdToken: async (_forceRefresh = false): Promise<string> => {
    const token = await keyValueStore.get(TOKEN_KEY);
    if (!token) throw new SignInError('auth/no-current-user', 'No user is signed in');
    return token;
  },
  /** The provider of the current user's first provider record, such as "phone". */
  getProviderId: (): string | undefined => {
    try {
      return localStorage.getItem(TOKEN_KEY) ? 'phone' : undefined;
    } catch {
      // Storage is blocked, so nobody is signed in.
      return undefined;
    }
  },
  signInWithPhoneNumber: async (phoneNumber: string): Promise<PhoneConfirmation> => {
    await post('send-code', { phoneNumber });
    return {
      confirm: async (code) => {
        const { token } = await post('confirm', { phoneNumber, code });
        await keyValueStore.set(TOKEN_KEY, token ?? '');
      },
    };
  },
  signOut: (): Promise<void> => keyValueStore.remove(TOKEN_KEY),
};
