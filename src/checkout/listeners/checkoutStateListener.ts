import { isAnyOf, isFulfilled, isRejected, isRejectedWithValue } from '@reduxjs/toolkit';
import { selectUniqueItemCartSize } from '@/cart/cartSelectors';
import { selectArePricesStale } from '@/cart/cartTotalSelectors';
import { isCartCorrection } from '@/cart/listeners/snapshotListener';
import { updateVoucher } from '@/cart/vouchers/nextVoucher';
import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import { currentIntl } from '@/i18n/currentIntl';
import { isEqual } from '@/lib/keepUnchanged';
import { type AppDispatch, createAppListener } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { HubState } from '@/state/schemaEnums.generated';
import { selectCurrentDeliveryMode } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { updateUserState } from '@/state/user/userSlice';
import { addCard, deleteCard } from '../cards/cardActions';
import { checkoutMessages } from '../checkoutMessages';
import { endPurchase } from '../choices/endPurchase';
import { confirmCheckout, validateCheckoutConfirmation } from '../confirmation/confirmationActions';
import { process3dsResult, processOrder } from '../confirmation/processingActions';
import { isSecurityCodeMissing, selectMissingChoices } from '../confirmation/validateCheckout';
import { updateBirthDate, updateUser } from '../order/customerActions';
import {
  checkIsFirstOrder,
  getCheckoutDeliverySlots,
  refreshCheckoutOrder,
  validateOrder,
} from '../order/orderLoads';
import {
  choiceThunks,
  restoreChoices,
  setCheckoutOrderScheduledDelivery,
  updateIdentificationInformation,
} from '../order/orderModifiers';
import {
  OrderValidationMessages,
  getErrorForInvalidCoupon,
  getErrorForInventoryChange,
  isSlotAvailable,
} from '../order/orderRules';
import { addPromoCode, removePromoCode } from '../order/promoCodeActions';
import {
  checkApplePayReadyToPay,
  checkGPayReadyToPay,
  getAvailablePaymentMethods,
  setDefaultPaymentMethod,
} from '../payments/paymentMethodActions';
import { findUsableMethod } from '../payments/paymentMethodList';
import { findOrderBeingPaid, settlePayment } from '../payments/settlePayment';
import { isApplePayAvailable, isGPayAvailable } from '../payments/wallets';
import { profileDevice } from '../profileDevice';
import {
  choose,
  forgetChoices,
  removeCheckoutValidationErrors,
  setAgeVerificationConsent,
  setCheckoutErrorNotification,
  setCheckoutState,
  setCheckoutStoreStatus,
  setCheckoutValidationErrors,
  setSelectedPaymentMethod,
} from '../state/checkoutActions';
import {
  CheckoutStatuses,
  CheckoutValidationErrors,
  type OrderFields,
} from '../state/checkoutRecords';
import {
  selectCheckoutErrorNotification,
  selectCheckoutOrderDetails,
  selectCheckoutOrderProcessingResult,
  selectCheckoutOrderTotalPrice,
  selectCheckoutPaymentMethod,
  selectCheckoutVoucher,
  selectOrderedCart,
  selectPurchase,
  selectStorablePurchase,
} from '../state/checkoutSelectors';
import { selectCheckoutOrderRequiresPayment } from '../state/derivedSelectors';

/** Chains the steps of checkout, and keeps the payment method, cart and user in step with it. */
export const checkoutStateListener = createAppListener();
export const startListeningCheckoutState = checkoutStateListener.startListening;

export function startListeningCheckoutStateEffectHelper({ dispatch }: { dispatch: AppDispatch }) {
  void dispatch(getAvailablePaymentMethods({ status: CheckoutStatuses.SAVED_CARDS_LOADING }));
}

const isChangeRejected = isRejected(...choiceThunks, addPromoCode, removePromoCode);
const isOrderProcessed = isFulfilled(processOrder, process3dsResult);
const isMethodLoadDone = isFulfilled(
  checkGPayReadyToPay,
  checkApplePayReadyToPay,
  getAvailablePaymentMethods,
);

const loadDeliverySlots = () =>
  getCheckoutDeliverySlots({ status: CheckoutStatuses.LOADING_DELIVERY_SLOTS });

const showError = (...names: (keyof typeof checkoutMessages)[]) =>
  setCheckoutErrorNotification(
    names.map((name) => currentIntl.formatMessage(checkoutMessages[name])).join('\n'),
  );

// The form
startListeningCheckoutState({
  predicate: (_action, state, previous) =>
    selectCheckoutOrderTotalPrice(state) !== selectCheckoutOrderTotalPrice(previous) &&
    // Also without a selected method: the new total may allow one that the former total had ruled out.
    !findUsableMethod(state, selectCheckoutPaymentMethod(state)),
  effect: (_action, { dispatch }) => {
    void dispatch(setDefaultPaymentMethod());
    dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.MISSING_PAYMENT_METHOD]));
  },
});

startListeningCheckoutState({
  actionCreator: setSelectedPaymentMethod,
  effect: ({ payload: method }, { dispatch }) => {
    LOG.debug('Selected payment method:', method);
    void AppStorage.setSelectedPaymentMethod(method ?? null);
    dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.MISSING_PAYMENT_METHOD]));
  },
});

startListeningCheckoutState({
  actionCreator: setDefaultPaymentMethod.fulfilled,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const before = selectCheckoutPaymentMethod(getOriginalState());
    const isLost = before && !findUsableMethod(getState(), before);
    if (isLost && selectCheckoutOrderRequiresPayment(getState())) dispatch(showError('methodLost'));
  },
});

// Left in the list, the error would scroll the checkout back up at every change of the order.
startListeningCheckoutState({
  predicate: (_action, state, previous) =>
    state.checkout !== previous.checkout &&
    isSecurityCodeMissing(previous) &&
    !isSecurityCodeMissing(state),
  effect: (_action, { dispatch }) => {
    dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.VALID_CVV_MISSING]));
  },
});

startListeningCheckoutState({
  actionCreator: updateIdentificationInformation.fulfilled,
  effect: (_action, { dispatch }) => {
    dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.MISSING_TAX_DETAILS]));
  },
});

startListeningCheckoutState({
  actionCreator: setAgeVerificationConsent,
  effect: (_action, { dispatch }) => {
    dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.AGE_CONSENT_REQUIRED]));
  },
});

// The server refuses a slot without a reason. Whether the slot has gone is in its list of slots.
startListeningCheckoutState({
  actionCreator: setCheckoutOrderScheduledDelivery.rejected,
  effect: async ({ meta }, { dispatch, getState }) => {
    const notice = selectCheckoutErrorNotification(getState());
    const slots = await dispatch(loadDeliverySlots());
    // The customer may have chosen again meanwhile.
    const isCurrent = notice && notice === selectCheckoutErrorNotification(getState());
    if (!isCurrent || !getCheckoutDeliverySlots.fulfilled.match(slots)) return;
    const chosen = slots.payload.find(({ id }) => id === meta.arg.slotId);
    if (!chosen || !isSlotAvailable(chosen)) dispatch(showError('slotLost'));
  },
});

// What the customer has chosen
startListeningCheckoutState({
  matcher: isAnyOf(choose, setCheckoutState),
  effect: (_action, { getState }) => {
    const { isPlus } = selectPurchase(getState());
    void AppStorage.setPurchase(isPlus, selectStorablePurchase(getState()));
  },
});

startListeningCheckoutState({
  actionCreator: forgetChoices,
  effect: ({ payload: { isPlus } }) => void AppStorage.setPurchase(isPlus),
});

startListeningCheckoutState({
  predicate: (_action, state, previous) =>
    state.cart !== previous.cart &&
    selectUniqueItemCartSize(state) === 0 &&
    selectUniqueItemCartSize(previous) > 0,
  effect: (action, { dispatch, getState }) => {
    const isPlus = selectIsTovuPlusModeSelected(getState());
    if (isCartCorrection(action)) dispatch(forgetChoices({ isPlus }));
    else void dispatch(endPurchase(isPlus));
  },
});

/** Loads the order again: the change may have succeeded, or the customer lacks the points for it. */
startListeningCheckoutState({
  // A refused promo code has changed nothing.
  predicate: (action) => isChangeRejected(action) && !isRejectedWithValue(action),
  effect: (_action, { dispatch }) =>
    void dispatch(refreshCheckoutOrder({ status: CheckoutStatuses.REFRESHING_ORDER })),
});

// From confirmation to a placed order
startListeningCheckoutState({
  actionCreator: confirmCheckout.fulfilled,
  effect: ({ payload: { confirmed, payment, paidOrderId } }, { dispatch }) => {
    const { PROCESSING_ORDER, VALIDATING_CHECKOUT: status } = CheckoutStatuses;
    if (payment) void dispatch(validateCheckoutConfirmation({ status, confirmed, payment }));
    else void dispatch(processOrder({ status: PROCESSING_ORDER, paidOrderId }));
  },
});

startListeningCheckoutState({
  actionCreator: validateCheckoutConfirmation.fulfilled,
  effect: ({ meta: { arg } }, { dispatch }) => {
    const status = CheckoutStatuses.PROCESSING_ORDER;
    void dispatch(processOrder({ status, payment: arg.payment }));
  },
});

startListeningCheckoutState({
  actionCreator: validateCheckoutConfirmation.rejected,
  effect: ({ payload: errors, error }, { dispatch, getState }) => {
    // `validateCheckoutConfirmation` has shown the notice "couponLost", which another would replace.
    const isCouponLost = getErrorForInvalidCoupon(selectCheckoutOrderDetails(getState()));
    if (errors?.includes(CheckoutValidationErrors.SLOT_UNAVAILABLE)) {
      void dispatch(loadDeliverySlots());
      dispatch(isCouponLost ? showError('slotLost', 'couponLost') : showError('slotLost'));
    } else if (error.code === 'orderChanged') {
      if (!isCouponLost) dispatch(showError('orderChanged'));
      if (selectMissingChoices(getState()).length > 0) {
        void dispatch(restoreChoices({ status: CheckoutStatuses.REFRESHING_ORDER }));
      }
    } else if (!errors && error.code !== 'storeClosed') {
      dispatch(showError('somethingWrong'));
    }
  },
});

// A closed store that takes scheduled orders shows no dialog: the customer is asked for a slot.
startListeningCheckoutState({
  actionCreator: setCheckoutStoreStatus,
  effect: ({ payload: status }, { dispatch, getState }) => {
    const canSchedule =
      selectCurrentDeliveryMode(getState()) === DeliveryModes.INSTANT_OR_SCHEDULED;
    if (status !== HubState.Closed || !canSchedule) return;
    dispatch(setCheckoutValidationErrors([CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT]));
    dispatch(showError('closedButSchedulable'));
  },
});

startListeningCheckoutState({
  matcher: isOrderProcessed,
  effect: async ({ payload }, { dispatch, getState, getOriginalState }) => {
    profileDevice(true);
    const isFirstResult =
      selectCheckoutOrderProcessingResult(getOriginalState())?.nextScreen !== 'OrderScreen';
    if (!payload.nextScreen || !isFirstResult) return;
    // The payment may still be pending. `useUnsettledPayment` asks for its result at the tabs.
    if (payload.nextScreen === 'OrderScreen') {
      void dispatch(settlePayment(payload.paramsToBePassed.orderId, 'waiting'));
    } else {
      const orderId = await findOrderBeingPaid(getState());
      if (orderId) void dispatch(settlePayment(orderId, 'failed'));
    }
  },
});

const newsOf = (order?: OrderFields) => [order?.id, order?.lastMessage, order?.messages];

// Changes of stock
startListeningCheckoutState({
  matcher: isAnyOf(setCheckoutState, refreshCheckoutOrder.fulfilled),
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const order = selectCheckoutOrderDetails(getState());
    // The server repeats its messages with each refresh.
    if (isEqual(newsOf(order), newsOf(selectCheckoutOrderDetails(getOriginalState())))) return;
    const inventoryError = getErrorForInventoryChange(order);
    if (inventoryError) {
      dispatch(setCheckoutValidationErrors([inventoryError]));
      void dispatch(refreshProductDynamicFields());
    }
    if (!getErrorForInvalidCoupon(order)) return;
    // The notice may already name other choices that the new order cannot have.
    const texts = [
      selectCheckoutErrorNotification(getState()),
      currentIntl.formatMessage(checkoutMessages.couponLost),
    ];
    dispatch(setCheckoutErrorNotification(texts.filter(Boolean).join('\n')));
  },
});

// The cart shows the new prices when the customer returns to it.
startListeningCheckoutState({
  actionCreator: setCheckoutState,
  effect: ({ payload }, { dispatch, getState }) => {
    const { details } = payload.order ?? {};
    if (details && selectArePricesStale(getState(), details)) {
      void dispatch(refreshProductDynamicFields());
    }
  },
});

startListeningCheckoutState({
  actionCreator: validateOrder.fulfilled,
  effect: ({ payload }, { dispatch }) => {
    if (payload?.order?.lastStatus === OrderValidationMessages.INVENTORY_CHANGED) {
      void dispatch(refreshProductDynamicFields());
    }
  },
});

// The loads of a new checkout, and the payment methods
startListeningCheckoutState({
  actionCreator: setCheckoutState,
  effect: ({ payload }, { dispatch }) => {
    startListeningCheckoutStateEffectHelper({ dispatch });
    void dispatch(setDefaultPaymentMethod());
    void dispatch(checkIsFirstOrder());
    void dispatch(loadDeliverySlots());
    const switches = payload.configuration?.paymentConfiguration;
    if (isGPayAvailable(switches)) void dispatch(checkGPayReadyToPay());
    if (isApplePayAvailable(switches)) void dispatch(checkApplePayReadyToPay());
  },
});

startListeningCheckoutState({
  matcher: isMethodLoadDone,
  effect: ({ payload }, { dispatch }) => {
    if (payload) void dispatch(setDefaultPaymentMethod());
  },
});

startListeningCheckoutState({
  matcher: isFulfilled(addCard, deleteCard),
  effect: (_action, api) => startListeningCheckoutStateEffectHelper(api),
});

// The user and the cart
startListeningCheckoutState({
  actionCreator: updateBirthDate.fulfilled,
  effect: ({ payload: user }, { dispatch }) => {
    dispatch(updateUserState({ birthdate: user.birthdate ?? undefined }));
  },
});

startListeningCheckoutState({
  actionCreator: updateUser.fulfilled,
  effect: ({ payload: user }, { dispatch }) => {
    dispatch(
      updateUserState({
        birthdate: user.birthdate ?? undefined,
        firstName: user.first_name ?? undefined,
        lastName: user.last_name ?? undefined,
      }),
    );
  },
});

// If the response to a change of the coupon was lost, a later one shows whether the order has it. The response
// to `removePromoCode` says nothing new, and the customer may have applied the coupon again since.
startListeningCheckoutState({
  predicate: (action, state, previous) =>
    removePromoCode.rejected.match(action) ||
    (!removePromoCode.fulfilled.match(action) &&
      selectCheckoutVoucher(state) !== selectCheckoutVoucher(previous) &&
      selectCheckoutOrderDetails(state)?.id === selectCheckoutOrderDetails(previous)?.id),
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    // The customer may have left the checkout, and gone to the other assortment and its cart.
    const isPlus = selectIsTovuPlusModeSelected(getState());
    if (selectOrderedCart(getState()).isPlus !== isPlus) return;
    const [previous, voucher] = [getOriginalState(), getState()].map(selectCheckoutVoucher);
    dispatch(updateVoucher({ type: 'changed', voucher, previous }));
  },
});

// The customer removes the coupon, or a new order is refused it. If it stayed in the cart, the checkout would
// say so for each further order.
startListeningCheckoutState({
  predicate: (action, state) =>
    removePromoCode.pending.match(action) ||
    (setCheckoutState.match(action) &&
      Boolean(getErrorForInvalidCoupon(selectCheckoutOrderDetails(state)))),
  effect: (_action, { dispatch }) => dispatch(updateVoucher({ type: 'lost' })),
});
