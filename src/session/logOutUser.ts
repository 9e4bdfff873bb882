import { AnalyticsService } from '@/analytics/AnalyticsService';
import { clearChatServiceUser } from '@/analytics/chatService';
import { forgetCustomerData } from '@/api/client/graphqlClient';
import { updateVoucher } from '@/cart/vouchers/nextVoucher';
import { clearCurrentUserSurvey } from '@/catalog/editorials/editorialsSlice';
import { profileDevice } from '@/checkout/profileDevice';
import { forgetChoices } from '@/checkout/state/checkoutActions';
import { dispatch, getState } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn, selectSessionId } from '@/state/session/sessionSelectors';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { clearCurrentUserData } from '@/state/user/authToken';
import { selectUserId } from '@/state/user/userSelectors';
import { setUserState } from '@/state/user/userSlice';
import { CONFIG } from './ConfigurationService';
import { reportGuest } from './reportGuest';

/** Every way of signing out comes through here, that of a half-finished sign-in too. */
export function becomeGuest(): void {
  const before = getState();
  void clearCurrentUserData();
  dispatch(setUserState());
  // Before the guest's first requests, which the next actions may send.
  forgetCustomerData();
  dispatch(setIsLoggedIn(false));
  if (selectIsLoggedIn(before)) dispatch(updateVoucher({ type: 'left' }, before));
  dispatch(clearCurrentUserSurvey());
  reportGuest(selectSessionId(getState()));
}

/**
 * Signs the customer out everywhere; the cart, the hub and the place of the address stay. After the next
 * sign-in the same customer goes on with the purchase.
 */
export function closeSession(): void {
  try {
    AnalyticsService.trackLogout();
    void clearChatServiceUser();
    void CONFIG.clearUser();
    LOG.info(`User logged out with the user_id: ${selectUserId(getState())}`);
    becomeGuest();
    profileDevice(true);
    AnalyticsService.trackSignOut({ Status: 'Success' });
  } catch {
    AnalyticsService.trackSignOut({ Status: 'Fail' });
  }
}

/** Keeps nothing of what the customer has chosen for their next order. */
export function forgetPurchases(): void {
  dispatch(updateVoucher({ type: 'forgotten' }));
  for (const isPlus of [false, true]) dispatch(forgetChoices({ isPlus }));
}

/** For a customer who wants to leave. */
export function logOutUser(): void {
  closeSession();
  // Afterwards, because the end of a session leaves the voucher in the cart for its customer.
  forgetPurchases();
}
