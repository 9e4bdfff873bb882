import { createSelector } from '@reduxjs/toolkit';
import { type MessageDescriptor, defineMessages } from 'react-intl';
import { getValueForOrderAttr, isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { DiscountType, HubState } from '@/state/schemaEnums.generated';
import { transformSavedCardsToPaymentMethod } from '../cards/savedCards';
import {
  getConversionFactor,
  getDiscountValue,
  getFormattedAddress,
  isAgeVerificationRequired,
} from '../order/orderRules';
import {
  CheckoutStatuses,
  CheckoutValidationErrors,
  type DeliveryNotes,
  PaymentMethodType,
} from './checkoutRecords';
import {
  selectAppliedTip,
  selectCheckoutCashPayment,
  selectCheckoutOrderAttributes,
  selectCheckoutOrderDetails,
  selectCheckoutOrderId,
  selectCheckoutOrderMessages,
  selectCheckoutOrderProcessingResult,
  selectCheckoutOrderProducts,
  selectCheckoutOrderShippingAddress,
  selectCheckoutPaymentMethod,
  selectCheckoutSavedCards,
  selectCheckoutServerPaymentMethods,
  selectCheckoutStatus,
  selectCheckoutStoreStatus,
  selectCheckoutTipOptions,
  selectCheckoutTotalAvailableUnits,
  selectCheckoutValidationErrors,
  selectChoices,
} from './checkoutSelectors';

/** Whether one of `statuses` is in flight; without any, whether anything is. */
export const selectIsCheckoutLoading = (state: RootState, statuses: CheckoutStatuses[] = []) =>
  selectCheckoutStatus(state).some(
    ({ status }) => statuses.length === 0 || statuses.includes(status),
  );

/** Whether the customer has pressed "Complete Order" and has not seen the result yet. */
export function selectIsPaying(state: RootState): boolean {
  // The bank's return link can bring the result while the status is still being polled.
  if (selectCheckoutOrderProcessingResult(state)?.nextScreen === 'OrderScreen') return false;
  const { confirmedOrderId } = state.checkout;
  const isConfirmed =
    Boolean(confirmedOrderId) && confirmedOrderId === selectCheckoutOrderId(state);
  const { PROCESSING_ORDER, PROCESSING_3DS_RESULT } = CheckoutStatuses;
  return isConfirmed || selectIsCheckoutLoading(state, [PROCESSING_ORDER, PROCESSING_3DS_RESULT]);
}

export const selectHasCheckoutValidationError = (
  state: RootState,
  error: CheckoutValidationErrors,
) => selectCheckoutValidationErrors(state).includes(error);

const errorsShownInDialogs = new Set<CheckoutValidationErrors>([
  CheckoutValidationErrors.INVENTORY_NOT_AVAILABLE,
  CheckoutValidationErrors.INVENTORY_UPDATED,
  CheckoutValidationErrors.SLOT_UNAVAILABLE,
  CheckoutValidationErrors.PAYMENT_PENDING,
]);

export const selectCheckoutFormValidationErrors = createSelector(
  selectCheckoutValidationErrors,
  (errors) => errors.filter((error) => !errorsShownInDialogs.has(error)),
);

/** Until the customer has read the dialog, they would pay for other products than they expect. */
export const selectIsStockChangeUnread = (state: RootState) =>
  selectHasCheckoutValidationError(state, CheckoutValidationErrors.INVENTORY_UPDATED) ||
  selectHasCheckoutValidationError(state, CheckoutValidationErrors.INVENTORY_NOT_AVAILABLE);

export const selectCheckoutIsStoreClosed = (state: RootState) =>
  selectCheckoutStoreStatus(state) === HubState.Closed;

export const selectCheckoutAgeVerificationRequired = createSelector(
  selectCheckoutOrderProducts,
  isAgeVerificationRequired,
);

// Amounts
export function selectCheckoutIsOrderAmountZero(state: RootState): boolean {
  const order = selectCheckoutOrderDetails(state);
  return order !== undefined && !isNonZeroValue(order.totalPrice);
}

/** False when `cashPayment` is missing: an unknown amount still needs a payment. */
export function selectCheckoutIsCashPaymentZero(state: RootState): boolean {
  const cashPayment = selectCheckoutCashPayment(state) ?? '';
  return cashPayment !== '' && !isNonZeroValue(cashPayment);
}

export const selectCheckoutOrderRequiresPayment = (state: RootState) =>
  !selectCheckoutIsCashPaymentZero(state);

export const selectCheckoutTotalPoints = (state: RootState) =>
  getDiscountValue(selectCheckoutTotalAvailableUnits(state), DiscountType.Points);
export const selectPointsConversionFactor = (state: RootState) =>
  getConversionFactor(selectCheckoutTotalAvailableUnits(state), DiscountType.Points);
export const selectCheckoutShouldShowPoints = (state: RootState) =>
  isNonZeroValue(selectCheckoutTotalPoints(state));

export const selectIsCustomTipApplied = createSelector(
  [selectAppliedTip, selectCheckoutTipOptions],
  (tip, options) => {
    if (tip === '0.00' || !options) return false;
    return !options.some((option) => option?.amount != null && option.amount.toFixed(2) === tip);
  },
);

// Payment methods
export const selectCheckoutSavedCardPaymentMethods = createSelector(
  selectCheckoutSavedCards,
  transformSavedCardsToPaymentMethod,
);

export const selectIsClickToPayAvailable = (state: RootState) =>
  selectCheckoutServerPaymentMethods(state).some(({ type }) => type === 'adyen_click_to_pay');

export const selectCheckoutApplePayMerchantId = (state: RootState) =>
  selectCheckoutServerPaymentMethods(state).find(({ name }) => name === 'applepay')?.configuration
    ?.gatewayMerchantId;

const methodsWithLoader = new Set<PaymentMethodType | undefined>([
  PaymentMethodType.CARD,
  PaymentMethodType.PIX,
  PaymentMethodType.GOOGLE_PAY,
  PaymentMethodType.APPLE_PAY,
]);

export const selectCheckoutPaymentMethodRequireLoader = (state: RootState) =>
  methodsWithLoader.has(selectCheckoutPaymentMethod(state)?.type);

// Texts
const confirmLabels = defineMessages({
  free: { defaultMessage: "Order now, it's free" },
  atDoor: { defaultMessage: 'Place Order' },
  paid: { defaultMessage: 'Continue to Payment' },
});

export function selectCheckoutConfirmButtonLabel(state: RootState): MessageDescriptor {
  if (selectCheckoutIsOrderAmountZero(state)) return confirmLabels.free;
  return selectCheckoutPaymentMethod(state)?.type === PaymentMethodType.PAY_WITH_CARD_AT_DOOR
    ? confirmLabels.atDoor
    : confirmLabels.paid;
}

export const selectCheckoutFormattedShippingAddress = createSelector(
  selectCheckoutOrderShippingAddress,
  getFormattedAddress,
);

/** The order's own notes win over the address's, even when the customer has emptied them. */
export const selectSavedDeliveryNotes = createSelector(
  [selectCheckoutOrderAttributes, selectDeliveryAddress],
  (attributes, { deliveryInstructions, aptNumber }): DeliveryNotes => ({
    aptNumber: getValueForOrderAttr('apartmentsNumber', attributes) ?? aptNumber?.trim() ?? '',
    riderNotes:
      getValueForOrderAttr('riderNotes', attributes) ?? deliveryInstructions?.trim() ?? '',
  }),
);

/** The saved notes, or what the customer has typed since. */
export const selectCheckoutDefaultDeliveryNotes = createSelector(
  [selectChoices, selectSavedDeliveryNotes],
  (typed, saved) => ({
    defaultRiderNote: typed.riderNotes ?? saved.riderNotes,
    defaultAptNumber: typed.aptNumber ?? saved.aptNumber,
  }),
);

export const selectCheckoutOrderInfoMessage = createSelector(
  selectCheckoutOrderMessages,
  (messages) =>
    messages
      ?.filter((message) => message?.type === 'Info')
      .map((message) => message?.details)
      .join('\n') || undefined,
);
