import { createAction } from '@reduxjs/toolkit';
import type { HubState } from '@/state/schemaEnums.generated';
import type {
  CheckoutConfiguration,
  CheckoutPaymentMethod,
  CheckoutState,
  CheckoutValidationErrors,
  Choices,
  CompletedOrder,
  OrderFields,
} from './checkoutRecords';

// Declared apart from the slice, which imports the async actions that dispatch these.

/**
 * Begins a checkout: every field that the payload does not name returns to its initial value, except
 * `purchase` and, in the same country, `availablePaymentMethods`.
 */
export const setCheckoutState = createAction<Partial<CheckoutState>>('checkout/setCheckoutState');
export const clearCheckoutState = createAction('checkout/clearCheckoutState');
export const updateCheckoutOrderDetails = createAction<OrderFields>(
  'checkout/updateCheckoutOrderDetails',
);
/** Remembers what the customer has chosen in the checkout; undefined forgets a choice. */
export const choose = createAction<Choices>('checkout/choose');
/** The purchase from the cart of this assortment is over. */
export const forgetChoices = createAction<{ isPlus: boolean }>('checkout/forgetChoices');
export const setSelectedPaymentMethod = createAction<CheckoutPaymentMethod | undefined>(
  'checkout/setSelectedPaymentMethod',
);
export const setSelectedPaymentMethodCvv = createAction<string | undefined>(
  'checkout/setSelectedPaymentMethodCvv',
);
export const setAgeVerificationConsent = createAction<boolean>(
  'checkout/setAgeVerificationConsent',
);
export const setCheckoutConfiguration = createAction<CheckoutConfiguration>(
  'checkout/setCheckoutConfiguration',
);
export const setCheckoutValidationErrors = createAction<CheckoutValidationErrors[]>(
  'checkout/setCheckoutValidationErrors',
);
export const removeCheckoutValidationErrors = createAction<CheckoutValidationErrors[]>(
  'checkout/removeCheckoutValidationErrors',
);
export const setCheckoutStoreStatus = createAction<HubState>('checkout/setCheckoutStoreStatus');
export const setCheckoutErrorNotification = createAction<string | undefined>(
  'checkout/setCheckoutErrorNotification',
);

// Events for the listeners; they change no state.
export const checkoutScreenViewed = createAction('checkout/screenViewed');
export const checkoutAgeConfirmationDialogViewed = createAction(
  'checkout/ageConfirmationDialogViewed',
);
export const checkoutActionButtonTapped = createAction('checkout/actionButtonTapped');
/** Dispatched once an order is placed, maybe long after its checkout has closed. */
export const checkoutOrderPlacedSuccessfully = createAction<CompletedOrder>(
  'checkout/orderPlacedSuccessfully',
);
