import { graphqlClient, initGraphqlClientCache } from '@/api/client/graphqlClient';
import { fetchUser } from '@/api/services/user';
import { withTimeout } from '@/lib/withTimeout';
import type { AppThunk } from '@/state/access';
import { updateHubState } from '@/state/hub/hubSlice';
import type { AppData } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { appStateInit, userCheckFailed } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { getAuthTokenOrThrow } from '@/state/user/authToken';
import { selectUser } from '@/state/user/userSelectors';
import { setUserState } from '@/state/user/userSlice';
import { CONFIG } from './ConfigurationService';
import { initializeSessionState } from './initializeSession';
import { validateDeliveryAddress } from './savedAddresses';
import { validateAndUpdateHubData } from './validateHub';

export async function appStateFromStorage(): Promise<AppData | undefined> {
  const appData = await AppStorage.getAppData();
  LOG.debug('Restoring AppData', appData);
  return appData;
}

const logFailure = (error: unknown): void =>
  LOG.error(`-- [App Session Init] Failed. Error: ${(error as Error).message}`);

/** On failure `authStatus` stays unset, which makes `retryFailedRequests` run this again. */
export const restoreUser = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const userBefore = selectUser(getState());
  try {
    const token = await getAuthTokenOrThrow();
    const check = token ? await fetchUser(token) : undefined;
    // A sign-in, a sign-out or an overlapping check may have set the user meanwhile.
    if (selectUser(getState()) === userBefore) dispatch(setUserState(check));
  } catch (error) {
    logFailure(error);
    dispatch(userCheckFailed());
  }
};

/** Restores the user, hub and address before the first render. */
export const initAppStateAction = appStateInit.implement(
  async (_: void, { dispatch, getState }) => {
    try {
      CONFIG.setClient(graphqlClient);
      initGraphqlClientCache();
      const stored = await appStateFromStorage();
      // A slow check does not block the first screen; its response is still applied later.
      const userRestored = withTimeout(dispatch(restoreUser()));
      // The hub lookup runs in parallel, unless it needs the user's saved address.
      if (!stored?.deliveryAddress) await userRestored;
      const deliveryAddress =
        stored?.deliveryAddress ??
        (selectIsLoggedIn(getState()) ? await withTimeout(validateDeliveryAddress()) : undefined);

      dispatch(updateHubState({ ...stored, deliveryAddress }));
      await Promise.all([withTimeout(dispatch(validateAndUpdateHubData())), userRestored]);
      void dispatch(initializeSessionState());
    } catch (error) {
      logFailure(error);
    }
  },
);
