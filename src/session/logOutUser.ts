import { AnalyticsService } from '@/analytics/AnalyticsService';
import { clearChatServiceUser } from '@/analytics/chatService';
import { forgetCustomerData } from '@/api/client/graphqlClient';
import { clearCurrentUserSurvey } from '@/catalog/editorials/editorialsSlice';
import { profileDevice } from '@/checkout/profileDevice';
import { dispatch, getState } from '@/state/access';
import { selectDeliveryAddress, selectHasCoordinates } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn, selectSessionId } from '@/state/session/sessionSelectors';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { clearCurrentUserData } from '@/state/user/authToken';
import { selectUserId } from '@/state/user/userSelectors';
import { setUserState } from '@/state/user/userSlice';
import { toPlace } from './addressConversions';
import { CONFIG } from './ConfigurationService';
import { reportGuest } from './reportGuest';

/** Every way of signing out comes through here, that of a half-finished sign-in too. */
export function becomeGuest(): void {
  const state = getState();
  void clearCurrentUserData();
  dispatch(setUserState());
  // Before the guest's first requests, which the next actions may send.
  forgetCustomerData();
  dispatch(setIsLoggedIn(false));
  dispatch(clearCurrentUserSurvey());
  reportGuest(selectSessionId(state));
  const address = selectDeliveryAddress(state);
  // A guest's own address stays as it is when a sign-in is undone. One with an `id` is from an account,
  // even if nobody has signed in since the start, because the server refused the stored token.
  if (selectHasCoordinates(state) && (selectIsLoggedIn(state) || address.id)) {
    dispatch(updateHubState({ deliveryAddress: toPlace(address) }));
  }
}

/** Signs the customer out everywhere; the cart, the hub and the place of the address stay. */
export function logOutUser(): void {
  try {
    AnalyticsService.trackLogout();
    void clearChatServiceUser();
    void CONFIG.clearUser();
    LOG.info(`User logged out with the user_id: ${selectUserId(getState())}`);
    becomeGuest();
    profileDevice(true);
    void AppStorage.clearClickToPayEmail();
    AnalyticsService.trackSignOut({ Status: 'Success' });
  } catch {
    AnalyticsService.trackSignOut({ Status: 'Fail' });
  }
}
