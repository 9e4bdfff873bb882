import { signInService } from '@/platform/services/signIn';
import { LOG } from '../log/logger';

/** The token that requests are sent with; nothing when nobody is signed in. */
export async function getAuthToken({ forceRefresh = false } = {}): Promise<string | undefined> {
  try {
    return await signInService.getIdToken(forceRefresh);
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    if (code !== 'auth/no-current-user') {
      LOG.error(`Could not get the token from firebase. Error: ${message}`);
    }
    return undefined;
  }
}

/** The current user's sign-in provider, such as "phone". */
export function getLoginTypeFromFirebase(): string | undefined {
  return signInService.getProviderId();
}

/** Starts the sign-out and does not wait for it. */
export function clearCurrentUserData(): void {
  signInService
    .signOut()
    .catch((error) => LOG.error(`Could not sign out of firebase. Error: ${error.message}`));
}
