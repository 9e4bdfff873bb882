import { withTimeout } from '@/lib/withTimeout';
import { IS_ANDROID } from '../constants';
import { keyValueStore } from '../device/keyValueStore';
import { SERVER_ORIGIN } from './serverOrigin';
import { SignInError } from './signInError';
import type { CodeRequest, PhoneAuthEvent } from './signInTypes';

const TOKEN_KEY = 'signIn.token';
/** How long the played phone takes to receive a text message and read its code. */
const CODE_RETRIEVAL_MS = 1500;
/** The phones' SDK gives a request up by itself, too. */
const MAX_REQUEST_MS = 30_000;

async function post<Result>(path: string, body: object): Promise<Result> {
  const send = async () => {
    const response = await fetch(`${SERVER_ORIGIN}/sign-in/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    const result: Result & { code?: string; message?: string } = await response.json();
    return { isAccepted: response.ok, result };
  };
  const answer = await withTimeout(send(), MAX_REQUEST_MS).catch(() => undefined);
  if (!answer) {
    throw new SignInError('auth/network-request-failed', 'The sign-in service is unreachable');
  }
  const { isAccepted, result } = answer;
  if (isAccepted) return result;
  throw new SignInError(result.code ?? 'auth/unknown', result.message ?? 'Sign-in failed');
}

function verifyPhoneNumber(
  { phoneNumber, autoVerifyTimeoutSeconds }: CodeRequest,
  listener: (event: PhoneAuthEvent) => void,
): void {
  const emitAfter = (delayMs: number, event: PhoneAuthEvent) =>
    setTimeout(() => listener(event), delayMs);
  post<{ verificationId: string; retrievedCode?: string }>('send-code', { phoneNumber }).then(
    ({ verificationId, retrievedCode: code }) => {
      listener({ state: 'CODE_SENT', verificationId });
      if (!IS_ANDROID) return;
      if (code) emitAfter(CODE_RETRIEVAL_MS, { state: 'AUTO_VERIFIED', verificationId, code });
      else emitAfter(autoVerifyTimeoutSeconds * 1000, { state: 'AUTO_VERIFY_TIMEOUT' });
    },
    (error: SignInError) => listener({ state: 'ERROR', error }),
  );
}

/** Phone-number sign-in against the development server; the token is kept in `keyValueStore`. */
export const signInService = {
  /** Fails with "auth/no-current-user" when nobody is signed in. */
  getIdToken: async (forceRefresh = false): Promise<string> => {
    const token = await keyValueStore.get(TOKEN_KEY);
    if (!token) throw new SignInError('auth/no-current-user', 'No user is signed in');
    if (!forceRefresh) return token;
    const renewed = await post<{ token: string }>('renew', { token });
    // A sign-out or another sign-in may have followed meanwhile.
    if ((await keyValueStore.get(TOKEN_KEY)) === token) {
      await keyValueStore.set(TOKEN_KEY, renewed.token);
    }
    return renewed.token;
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
  /** The development server verifies no app. */
  setAppVerificationDisabledForTesting: (_isDisabled: boolean): void => {},
  verifyPhoneNumber,
  signInWithCode: async (verificationId: string, code: string): Promise<void> => {
    const { token } = await post<{ token: string }>('confirm', { verificationId, code });
    await keyValueStore.set(TOKEN_KEY, token);
  },
  signOut: (): Promise<void> => keyValueStore.remove(TOKEN_KEY),
};
