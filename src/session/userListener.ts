import { AnalyticsService } from '@/analytics/AnalyticsService';
import { updateVoucher } from '@/cart/vouchers/nextVoucher';
import { createAppListener } from '@/state/access';
import { selectDeliveryAddress, selectHasCoordinates } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { formatLoginTypeToReadableText } from '@/state/user/formatLoginType';
import { selectUser } from '@/state/user/userSelectors';
import { setUserState } from '@/state/user/userSlice';
import { AuthState } from '@/state/user/userStatuses';
import { toPlace } from './addressConversions';

export const userListener = createAppListener();

/** Marks the session signed in and tracks the sign-up, sign-in or profile update. */
userListener.startListening({
  actionCreator: setUserState,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const { authStatus: previous } = selectUser(getOriginalState());
    const { authStatus, loginType } = selectUser(getState());
    LOG.debug('User Data', selectUser(getState()));
    if (authStatus !== AuthState.Authenticated) return;

    dispatch(setIsLoggedIn(true));
    dispatch(updateVoucher({ type: 'opened' }));
    void AppStorage.setStoredUser({ loginType });
    if (previous === AuthState.CompleteProfile) AnalyticsService.trackUserCreation();
    if (previous === AuthState.Authenticated) AnalyticsService.trackUserUpdated();
    else if (previous) {
      AnalyticsService.trackLoginSuccess({
        'Login Type': formatLoginTypeToReadableText(loginType),
      });
    }
  },
});

/**
 * Once nobody is signed in, only the place of a customer's address stays on the phone. A guest's own,
 * which has no `id`, stays as it is when a sign-in is undone.
 */
userListener.startListening({
  actionCreator: setUserState,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const state = getState();
    const address = selectDeliveryAddress(state);
    const isCustomers = Boolean(address.id) || selectIsLoggedIn(getOriginalState());
    const isSignedIn = selectUser(state).authStatus === AuthState.Authenticated;
    if (isSignedIn || !isCustomers || !selectHasCoordinates(state)) return;
    dispatch(updateHubState({ deliveryAddress: toPlace(address) }));
  },
});

/** It leads to saved cards, which the next customer must not see: not every session ends by a sign-out. */
userListener.startListening({
  actionCreator: setUserState,
  effect: (_action, { getState }) => {
    if (selectUser(getState()).authStatus === AuthState.Authenticated) return;
    void AppStorage.clearClickToPayEmail();
  },
});
