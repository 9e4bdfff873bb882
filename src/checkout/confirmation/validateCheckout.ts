import type { AppThunk } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { selectIsHubOpened } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectCurrentDeliveryMode } from '@/state/session/sessionSelectors';
import { isSecurityCodeValid } from '../cards/cardFields';
import { isTaxDetailsValid } from '../order/orderRules';
import { selectChosenPaymentMethod } from '../payments/paymentMethodList';
import {
  setCheckoutErrorNotification,
  setCheckoutValidationErrors,
} from '../state/checkoutActions';
import { CheckoutValidationErrors } from '../state/checkoutRecords';
import {
  selectCheckoutIdentificationInfoEnabled,
  selectCheckoutPaymentMethodCvv,
  selectCheckoutTaxDetails,
  selectDeliveryTimeSlot,
} from '../state/checkoutSelectors';
import { selectCheckoutOrderRequiresPayment } from '../state/derivedSelectors';

export const isSecurityCodeMissing = (state: RootState): boolean =>
  selectCheckoutOrderRequiresPayment(state) &&
  Boolean(selectChosenPaymentMethod(state)?.needSecurityCode) &&
  !isSecurityCodeValid(selectCheckoutPaymentMethodCvv(state) ?? '');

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
  if (needsDeliverySlot(state) && !selectDeliveryTimeSlot(state)) {
    errors.push(CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT);
  }
  return errors;
}

/** Stores what is missing, and returns whether the form is complete. */
export const validateCheckoutForm = (): AppThunk<boolean> => (dispatch, getState) => {
  const errors = validateCheckout(getState());
  if (errors.length > 0) {
    dispatch(setCheckoutValidationErrors(errors));
    return false;
  }
  dispatch(setCheckoutErrorNotification(undefined));
  return true;
};
