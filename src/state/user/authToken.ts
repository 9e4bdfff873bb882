import { signInService } from '@/platform/services/signIn';
import { LOG } from '../log/logger';

/** Undefined only when nobody is signed in; any other failure is logged and rejects. */
export async function getAuthTokenOrThrow({ forceRefresh = false } = {}): Promise<
  string | undefined
> {
  try {
    return await signInService.getIdToken(forceRefresh);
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

/** Signs out of the sign-in service; a failure is logged and does not reject. */
export function clearCurrentUserData(): Promise<void> {
  return signInService
    .signOut()
    .catch((error) => LOG.error(`Could not sign out of firebase. Error: ${error.message}`));
}
