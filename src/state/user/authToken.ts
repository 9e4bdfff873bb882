import { createQueue } from '@/lib/createQueue';
import { withTimeout } from '@/lib/withTimeout';
import { signInService } from '@/platform/services/signIn';
import { getState } from '../access';
import { LOG } from '../log/logger';
import { selectIsGuest } from './userSelectors';

/** Every request waits while an old token is renewed, and without one the server refuses it. */
const MAX_RENEWAL_MS = 10_000;

/** Undefined only when nobody is signed in; any other failure is logged and rejects. */
export async function getAuthTokenOrThrow({ forceRefresh = false } = {}): Promise<
  string | undefined
> {
  try {
    const token = await withTimeout(signInService.getIdToken(forceRefresh), MAX_RENEWAL_MS);
    if (token === undefined) throw new Error('The sign-in service does not respond');
    return token;
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    if (code === 'auth/no-current-user') return undefined;
    LOG.error(`Could not get the token from firebase. Error: ${message}`);
    throw error;
  }
}

/** The token that requests are sent with; undefined when nobody is signed in or on failure. */
export function getAuthToken(options?: { forceRefresh?: boolean }): Promise<string | undefined> {
  return getAuthTokenOrThrow(options).catch(() => undefined);
}

/** The current user's sign-in provider, such as "phone"; undefined when it cannot be read. */
export function getLoginTypeFromFirebase(): string | undefined {
  try {
    return signInService.getProviderId();
  } catch (error) {
    LOG.error(`Could not get the login type from firebase. Error: ${(error as Error).message}`);
    return undefined;
  }
}

/** A change that the sign-in service never ends must not keep the next customer out. */
const MAX_CHANGE_MS = 30_000;

/** At the same time, the slowest sign-in or sign-out would win, not the last. */
const inTurn = createQueue(MAX_CHANGE_MS);

/** The code that was accepted last. It is valid once, so a second try must not send it again. */
let accepted: { verificationId: string } | undefined;

async function signOut(): Promise<void> {
  accepted = undefined;
  await signInService
    .signOut()
    .catch((error) => LOG.error(`Could not sign out of firebase. Error: ${error.message}`));
}

/** Signs in to the sign-in service, and resolves to the token; see `abandonSignIn`. */
export const confirmSignInCode = (verificationId: string, code: string): Promise<string> =>
  inTurn(async () => {
    if (accepted?.verificationId !== verificationId) {
      await signInService.signInWithCode(verificationId, code);
      accepted = { verificationId };
    }
    return signInService.getIdToken();
  });

/** False once a sign-out or another sign-in has followed. */
export const isAcceptedCode = (verificationId: string): boolean =>
  accepted?.verificationId === verificationId;

/** Signs out of the sign-in service; a failure is logged and does not reject. */
export const clearCurrentUserData = (): Promise<void> => inTurn(signOut);

/** For a customer who leaves before the store has them: their code must not sign them in later. */
export const abandonSignIn = (): Promise<void> =>
  inTurn(async () => {
    if (accepted && selectIsGuest(getState())) await signOut();
  });
