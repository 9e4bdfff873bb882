/*
 * Supplies the user and screen context that providers add to their events. The user part is a
 * memoized selector: while its four inputs stay the same it returns the same object, so callers
 * should copy it rather than change it.
 */
import { createSelector } from '@reduxjs/toolkit';
import { buildSettings } from '@/platform/buildSettings';
import { getCurrentRouteName, getPreviousRouteName } from '@/platform/navigation/navigationRef';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { formatLoginTypeToReadableText } from '@/state/user/formatLoginType';
import { selectUser } from '@/state/user/userSelectors';

/** Who the customer is and where they order; Mixpanel and Braze add it to every event. */
export const selectUserAttributes = createSelector(
  [selectUser, selectIsLoggedIn, selectDeliveryAddress, selectHubId],
  (user, isLoggedIn, address, hubId) => ({
    Environment: buildSettings.ENV,
    'User ID': user.id ?? '',
    'User City': address.city ?? '',
    'User Country': address.country ?? '',
    'User Latitude': address.lat || null,
    'User Longitude': address.lng || null,
    'User Delivery Hub': hubId,
    'Login Type': formatLoginTypeToReadableText(user.loginType),
    'Logged In': isLoggedIn ? 'Logged In' : 'Logged Out',
  }),
);

/**
 * A plain function, because route names come from navigation and not from the store; a memoized
 * selector would miss a screen change.
 */
export const getScreenAttributes = () => ({
  'Current Screen': getCurrentRouteName(),
  'Previous Screen': getPreviousRouteName(),
});
