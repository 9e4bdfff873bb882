import { defineMessages } from 'react-intl';
import { isTransportFailure } from '@/api/client/isTransportFailure';
import { fetchUser, mutateDisableAccount } from '@/api/services/user';
import { currentIntl } from '@/i18n/currentIntl';
import { showAlert } from '@/platform/device/alert';
import { closeSession, forgetPurchases } from '@/session/logOutUser';
import { dispatch, getState } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { AppStorage } from '@/state/storage/storage';
import { selectIsGuest, selectUserId } from '@/state/user/userSelectors';
import { updateUserState } from '@/state/user/userSlice';
import { AccountStatuses } from '@/state/user/userStatuses';

const messages = defineMessages({
  failed: { defaultMessage: "We couldn't delete your account" },
  tryLater: { defaultMessage: 'Something went wrong. Please try again later.' },
  signedOut: {
    defaultMessage: 'Your session has ended. Please sign in again to delete your account.',
  },
  unknown: { defaultMessage: "We don't know yet whether your account was deleted" },
  tryOnline: { defaultMessage: 'Please check your connection and try again.' },
});

function say(title: keyof typeof messages, advice: keyof typeof messages): void {
  LOG.warn('Disable Account request failed');
  const { formatMessage } = currentIntl;
  showAlert(formatMessage(messages[title]), formatMessage(messages[advice]));
}

/** The customer whose account may be gone: the response to its deletion was lost. */
let unansweredFor: string | undefined;

/**
 * Deletes the account, and forgets the customer once it is gone, wherever in the app they are by then.
 * Anything else is said in an alert, because a session that has ended closes the profile as well.
 */
export async function deleteAccount(): Promise<void> {
  const customerId = selectUserId(getState());
  const isSignedIn = () => selectUserId(getState()) === customerId;

  let isRefused = false;
  let status = await mutateDisableAccount().catch((error: unknown) => {
    isRefused = !isTransportFailure(error);
    return undefined;
  });
  if (status) {
    unansweredFor = undefined;
  } else if (isSignedIn()) {
    const check = await fetchUser().catch(() => undefined);
    status = check?.user?.account_status;
    // A lost request may still be carried out, although the account is active now.
    if (!isRefused) unansweredFor = customerId;
    else if (status) unansweredFor = undefined;
  }
  const isUnanswered = unansweredFor === customerId;

  // The server refuses the token of a deleted account, which signs the customer out.
  if (status === AccountStatuses.DISABLED || (isUnanswered && !isSignedIn())) {
    unansweredFor = undefined;
    forgetCustomer(customerId);
  } else if (!isSignedIn()) {
    // The session may have ended before the deletion, or because of it.
    say('unknown', 'signedOut');
  } else if (status === AccountStatuses.DELETION_REQUESTED) {
    unansweredFor = undefined;
    dispatch(updateUserState({ accountStatus: status }));
  } else if (isUnanswered) {
    say('unknown', 'tryOnline');
  } else {
    say('failed', 'tryLater');
  }
}

function forgetCustomer(customerId: string | undefined): void {
  LOG.info('Disable Account has been requested');
  // A sign-out keeps it for the customer's next sign-in.
  void AppStorage.setSelectedPaymentMethod(undefined, customerId);
  if (selectUserId(getState()) === customerId) closeSession();
  // Another customer may have signed in meanwhile.
  if (!selectIsGuest(getState())) return;
  // The end of a session keeps them, in case the customer returns.
  forgetPurchases();
  // Not even the place stays on the phone; the country is preselected for the next sign-in.
  const { countryCode } = selectDeliveryAddress(getState());
  dispatch(updateHubState({ deliveryAddress: { countryCode } }));
}
