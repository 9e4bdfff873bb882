import type { Action } from '@reduxjs/toolkit';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectCartLocations, selectCartSKUsWithDupes } from '@/cart/cartSelectors';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { APP_NAME } from '@/i18n/appNames';
import type { ValueOf } from '@/lib/namesAsValues';
import { createAppListener } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { HubState } from '@/state/schemaEnums.generated';
import { selectDisableAdjustCheckoutEvents } from '@/state/session/sessionSelectors';
import { deleteCard } from '../cards/cardActions';
import { confirmCheckout } from '../confirmation/confirmationActions';
import { processOrder } from '../confirmation/processingActions';
import { updateBirthDate, updateUser } from '../order/customerActions';
import {
  addFreeDeliveryToken,
  addPoints,
  removeFreeDeliveryToken,
  removePoints,
  setCheckoutOrderScheduledDelivery,
  setTip,
  updateDeliveryNotes,
  updateIdentificationInformation,
} from '../order/orderModifiers';
import { orderIdOf } from '../order/orderResponses';
import { addPromoCode, removePromoCode } from '../order/promoCodeActions';
import { ApplePayErrors, GPayErrors } from '../payments/wallets';
import {
  checkoutAgeConfirmationDialogViewed,
  checkoutOrderPlacedSuccessfully,
  checkoutScreenViewed,
  setCheckoutStoreStatus,
  setCheckoutValidationErrors,
  setSelectedPaymentMethod,
} from '../state/checkoutActions';
import type { CheckoutValidationErrors, CompletedOrder } from '../state/checkoutRecords';
import { selectCheckoutOrderTotalPrice, selectIsFirstOrder } from '../state/checkoutSelectors';
import {
  commonAttributes,
  continueToPaymentAttributes,
  deliveryDiscountAttributes,
  screenViewAttributes,
} from './checkoutEventAttributes';

export const CheckoutErrorType = {
  PROMO_CODE_FAILED: 'Promo Code Failed',
  STORE_CLOSED: 'Store Closed',
  IDENTIFICATION_INFO_UPDATE_FAILED: 'Identification Failed',
  INVENTORY_CHANGED: 'Inventory Changed',
  ADD_POINTS_FAILED: 'Points apply failed',
  DELIVERY_NOTES_UPDATE_FAILED: 'Delivery notes update failed',
  TIP_FAILED: 'TIP Failed',
  FREE_DELIVERY_TOKEN_FAILED: 'Free delivery token failed',
  PAYMENT_METHOD_MISSING: 'Payment Method Missing',
  IDENTIFICATION_MISSING: 'Identification Missing',
  PAYMENT_FAILED: 'Payment Failed',
  SLOT_UNAVAILABLE: 'Slot Unavailable',
  MISSING_DELIVERY_TIME_SLOT: 'MISSING_DELIVERY_TIME_SLOT',
} as const;
export type CheckoutErrorType = ValueOf<typeof CheckoutErrorType>;

export const checkoutTrackingListener = createAppListener();

/** Calls `track` with each matching action and the state after it. */
function on<Matched extends Action>(
  { match }: { match: (action: unknown) => action is Matched },
  track: (state: RootState, action: Matched) => void,
): void {
  checkoutTrackingListener.startListening({
    predicate: match,
    effect: (action, { getState }) => track(getState(), action as Matched),
  });
}

const withCommon = (state: RootState, attributes: object) => ({
  ...commonAttributes(state),
  ...attributes,
});

const trackError = (state: RootState, type: CheckoutErrorType) =>
  AnalyticsService.trackCheckoutError(withCommon(state, { 'Checkout Error Type': type }));

// The form
on(checkoutScreenViewed, (state) =>
  AnalyticsService.trackNativeCheckoutScreenViewed(screenViewAttributes(state)),
);

for (const [thunk, operation] of [
  [addPromoCode, 'trackCheckoutPromoCodeAdded'],
  [removePromoCode, 'trackPromoRemoved'],
] as const) {
  const track =
    (status: string) =>
    (state: RootState, { meta }: { meta: { arg: { promoCode: string } } }) =>
      AnalyticsService[operation](withCommon(state, { name: meta.arg.promoCode, status }));
  on(thunk.fulfilled, track('Successful'));
  on(thunk.rejected, track('Failure'));
}

for (const [thunk, operation, status] of [
  [addPoints, 'trackCheckoutPointsToggled', 'Toggled On'],
  [removePoints, 'trackCheckoutPointsToggled', 'Toggled Off'],
  [addFreeDeliveryToken, 'trackCheckoutFreeDeliveryTokenToggled', 'Toggled On'],
  [removeFreeDeliveryToken, 'trackCheckoutFreeDeliveryTokenToggled', 'Toggled Off'],
] as const) {
  on<Action>(thunk.fulfilled, (state) =>
    AnalyticsService[operation](withCommon(state, { status })),
  );
}

on(setCheckoutOrderScheduledDelivery.fulfilled, (_state, { meta }) =>
  AnalyticsService.trackDeliverySlotSelected(meta.arg.slotTitle),
);

on(setSelectedPaymentMethod, (state, { payload: method }) => {
  if (!method) return;
  AnalyticsService.trackCheckoutPaymentMethodSelected(
    withCommon(state, { 'Payment status': 'open' }),
  );
});

on(updateIdentificationInformation.fulfilled, (state) =>
  AnalyticsService.trackCheckoutIdentificationInformationAdded(commonAttributes(state)),
);

on(updateDeliveryNotes.fulfilled, (state) =>
  AnalyticsService.trackDeliveryNotesAdded(commonAttributes(state)),
);

on(setTip.fulfilled, (state, { meta }) => {
  AnalyticsService.trackCheckoutRiderTipChanged(
    withCommon(state, {
      'Entered Tip Value': meta.arg.tipAmount ?? '',
      'Entered Tip Percentage': meta.arg.tipPercentage ?? '',
    }),
  );
  AnalyticsService.trackTipAdded({ name: Number(selectCheckoutOrderTotalPrice(state)) });
});

on(checkoutAgeConfirmationDialogViewed, () =>
  AnalyticsService.trackCheckoutAgeConfirmationDialogViewed(),
);
on(updateBirthDate.fulfilled, () => AnalyticsService.trackCheckoutBirthDateConfirmed());
on(updateUser.fulfilled, () => AnalyticsService.trackCheckoutBirthDateConfirmed());

on(deleteCard.fulfilled, (state) =>
  AnalyticsService.trackPaymentMethodDeleted({
    'Order ID': orderIdOf(state),
    'Payment Service Provider': APP_NAME,
    'Payment Method': '',
  }),
);

// Confirmation and payment
on(confirmCheckout.fulfilled, (state) => {
  const skus = selectCartSKUsWithDupes(state);
  const attributes = withCommon(state, deliveryDiscountAttributes(state));
  if (selectIsFirstOrder(state)) {
    AnalyticsService.trackCheckoutActionButtonTappedFirstTime(attributes, skus);
  }
  AnalyticsService.trackCheckoutActionButtonTapped(attributes, skus);
  AnalyticsService.trackCheckoutConfirmed(commonAttributes(state));
  AnalyticsService.trackContinueToPaymentClicked(
    continueToPaymentAttributes(state),
    skus,
    selectCartLocations(state),
  );
});

on(processOrder.rejected, (state, { error }) => {
  if (error.message === GPayErrors.CANCELLED_BY_USER) {
    AnalyticsService.trackGooglePayUserCancelled(commonAttributes(state));
  } else if (error.message === ApplePayErrors.USER_CANCELLED) {
    AnalyticsService.trackApplePayUserCancelled(commonAttributes(state));
  }
});

function trackOrderCompleted(state: RootState, order: CompletedOrder) {
  const { attributes, skus, locations, isFirstOrder } = order;
  const arePurchaseEventsDisabled = selectDisableAdjustCheckoutEvents(state);
  if (isFirstOrder) {
    const { orderId } = attributes;
    AnalyticsService.trackOrderCompletedFirstTime(arePurchaseEventsDisabled, { orderId });
  }
  AnalyticsService.trackOrderCompleted(attributes, skus, locations, arePurchaseEventsDisabled);
}

/** The events name products from the catalogue, which at start-up may still be loading. */
const CATALOG_TIMEOUT_MS = 10_000;

checkoutTrackingListener.startListening({
  actionCreator: checkoutOrderPlacedSuccessfully,
  effect: async ({ payload }, { condition, getState }) => {
    if (!selectIsInventoryLoaded(getState())) {
      await condition((_action, state) => selectIsInventoryLoaded(state), CATALOG_TIMEOUT_MS);
    }
    trackOrderCompleted(getState(), payload);
  },
});

// Errors
on(addPromoCode.rejected, () =>
  AnalyticsService.trackCheckoutError({
    'Checkout Error Type': CheckoutErrorType.PROMO_CODE_FAILED,
  }),
);

for (const [thunk, type] of [
  [updateIdentificationInformation, CheckoutErrorType.IDENTIFICATION_INFO_UPDATE_FAILED],
  [addPoints, CheckoutErrorType.ADD_POINTS_FAILED],
  [updateDeliveryNotes, CheckoutErrorType.DELIVERY_NOTES_UPDATE_FAILED],
  [setTip, CheckoutErrorType.TIP_FAILED],
  [addFreeDeliveryToken, CheckoutErrorType.FREE_DELIVERY_TOKEN_FAILED],
] as const) {
  on<Action>(thunk.rejected, (state) => trackError(state, type));
}

on(setCheckoutStoreStatus, (state, { payload: status }) => {
  if (status === HubState.Closed) trackError(state, CheckoutErrorType.STORE_CLOSED);
});

/** Of several validation errors, only the first in this order is reported. */
const validationErrorTypes: [CheckoutValidationErrors, CheckoutErrorType][] = [
  ['INVENTORY_UPDATED', CheckoutErrorType.INVENTORY_CHANGED],
  ['INVENTORY_NOT_AVAILABLE', CheckoutErrorType.INVENTORY_CHANGED],
  ['MISSING_PAYMENT_METHOD', CheckoutErrorType.PAYMENT_METHOD_MISSING],
  ['AGE_CONSENT_REQUIRED', CheckoutErrorType.IDENTIFICATION_MISSING],
  ['MISSING_TAX_DETAILS', CheckoutErrorType.IDENTIFICATION_MISSING],
  ['SLOT_UNAVAILABLE', CheckoutErrorType.SLOT_UNAVAILABLE],
  ['MISSING_DELIVERY_TIME_SLOT', CheckoutErrorType.MISSING_DELIVERY_TIME_SLOT],
];

on(setCheckoutValidationErrors, (state, { payload: errors }) => {
  const [, type] = validationErrorTypes.find(([error]) => errors.includes(error)) ?? [];
  if (type) trackError(state, type);
});

on(processOrder.fulfilled, (state, { payload: result }) => {
  if (result.nextScreen === 'CheckoutPaymentFailedScreen') {
    trackError(state, CheckoutErrorType.PAYMENT_FAILED);
  }
});
