import type { AppThunk } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { selectIsSchedulingOffered } from '@/state/hub/deliveryModes';
import { selectIsHubOpened } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectCurrentDeliveryMode } from '@/state/session/sessionSelectors';
import { isSecurityCodeValid } from '../cards/cardFields';
import { missingChoices } from '../choices/missingChoices';
import { restoreChoices } from '../order/orderModifiers';
import { isTaxDetailsValid } from '../order/orderRules';
import { selectChosenPaymentMethod } from '../payments/paymentMethodList';
import {
  setCheckoutErrorNotification,
  setCheckoutValidationErrors,
} from '../state/checkoutActions';
import { CheckoutStatuses, CheckoutValidationErrors } from '../state/checkoutRecords';
import {
  selectCheckoutIdentificationInfoEnabled,
  selectCheckoutOrderDetails,
  selectCheckoutPaymentMethodCvv,
  selectCheckoutTaxDetails,
  selectChoices,
  selectDeliveryTimeSlot,
} from '../state/checkoutSelectors';
import {
  selectCheckoutOrderRequiresPayment,
  selectIsCheckoutLoading,
} from '../state/derivedSelectors';

export const isSecurityCodeMissing = (state: RootState): boolean =>
  selectCheckoutOrderRequiresPayment(state) &&
  Boolean(selectChosenPaymentMethod(state)?.needSecurityCode) &&
  !isSecurityCodeValid(selectCheckoutPaymentMethodCvv(state) ?? '');

export const selectMissingChoices = (state: RootState) =>
  missingChoices(selectChoices(state), selectCheckoutOrderDetails(state));

/** Whether the order would come at another time than the customer has chosen, who can choose again. */
export const selectIsDeliveryTimeLost = (state: RootState) =>
  selectIsSchedulingOffered(state) &&
  !selectIsCheckoutLoading(state, [CheckoutStatuses.UPDATING_DELIVERY_TYPE]) &&
  selectMissingChoices(state).includes('delivery');

function needsDeliverySlot(state: RootState): boolean {
  const mode = selectCurrentDeliveryMode(state);
  if (mode === DeliveryModes.SCHEDULED_ONLY) return true;
  return mode === DeliveryModes.INSTANT_OR_SCHEDULED && !selectIsHubOpened(state);
}

/** What the customer still has to fill in. */
export function validateCheckout(state: RootState): CheckoutValidationErrors[] {
  const errors: CheckoutValidationErrors[] = [];
  if (selectCheckoutOrderRequiresPayment(state) && !selectChosenPaymentMethod(state)) {
    errors.push(CheckoutValidationErrors.MISSING_PAYMENT_METHOD);
  }
  if (isSecurityCodeMissing(state)) errors.push(CheckoutValidationErrors.VALID_CVV_MISSING);
  if (
    selectCheckoutIdentificationInfoEnabled(state) &&
    !isTaxDetailsValid(selectCheckoutTaxDetails(state))
  ) {
    errors.push(CheckoutValidationErrors.MISSING_TAX_DETAILS);
  }
  // If the order lacks the slot that the customer has chosen, `restoreChoices` first tries to set it again.
  const canRestore = selectMissingChoices(state).includes('delivery');
  if (needsDeliverySlot(state) && !selectDeliveryTimeSlot(state) && !canRestore) {
    errors.push(CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT);
  }
  return errors;
}

/** Stores what is missing, and returns whether the form and the order are complete. */
export const validateCheckoutForm = (): AppThunk<boolean> => (dispatch, getState) => {
  const errors = validateCheckout(getState());
  if (errors.length > 0) {
    dispatch(setCheckoutValidationErrors(errors));
    return false;
  }
  dispatch(setCheckoutErrorNotification(undefined));
  const isComplete = selectMissingChoices(getState()).length === 0;
  if (!isComplete) void dispatch(restoreChoices({ status: CheckoutStatuses.REFRESHING_ORDER }));
  return isComplete;
};
