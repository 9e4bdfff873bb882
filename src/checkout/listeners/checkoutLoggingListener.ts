import { isFulfilled, isRejected } from '@reduxjs/toolkit';
import { PromoCodeErrors } from '@/cart/vouchers/promoCodeErrors';
import { createAppListener } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { redactedJson, redactedMessage } from '@/state/log/redact';
import { addCard } from '../cards/cardActions';
import { confirmCheckout, validateCheckoutConfirmation } from '../confirmation/confirmationActions';
import { process3dsResult, processOrder } from '../confirmation/processingActions';
import { checkoutOrderModifierThunks } from '../order/orderModifiers';
import { addPromoCode } from '../order/promoCodeActions';
import { checkGPayReadyToPay, getAvailablePaymentMethods } from '../payments/paymentMethodActions';
import { selectChosenPaymentMethod } from '../payments/paymentMethodList';
import {
  checkoutOrderPlacedSuccessfully,
  setCheckoutState,
  setSelectedPaymentMethod,
} from '../state/checkoutActions';
import { selectCheckoutOrderId, selectCheckoutPaymentMethod } from '../state/checkoutSelectors';

export const checkoutLoggingListener = createAppListener();
const { startListening } = checkoutLoggingListener;

/** Logged on success and failure; `processOrder` has a failure line of its own. */
const loggedActions = [
  ...checkoutOrderModifierThunks,
  confirmCheckout,
  checkGPayReadyToPay,
  process3dsResult,
  getAvailablePaymentMethods,
  addCard,
  validateCheckoutConfirmation,
] as const;

const failureDetails = (error: string | undefined, args: unknown) =>
  `\n      , error: ${redactedMessage(error ?? '', args)}\n      , arguments: ${redactedJson(args)}`;

startListening({
  actionCreator: setCheckoutState,
  effect: ({ payload }) =>
    LOG.info(`Checkout state is set for order id: ${payload.order?.details?.id}`),
});

startListening({
  actionCreator: setSelectedPaymentMethod,
  effect: ({ payload }, { getOriginalState }) => {
    const previous = selectCheckoutPaymentMethod(getOriginalState());
    LOG.info(`Payment Method is updated: Previous: ${previous?.type}, Updated: ${payload?.type} `);
  },
});

startListening({
  matcher: isFulfilled(...loggedActions, processOrder),
  effect: ({ type }, { getState }) =>
    LOG.info(`Successful: ${type} for order id: ${selectCheckoutOrderId(getState())}`),
});

const isLoggedFailure = isRejected(...loggedActions);

startListening({
  matcher: isLoggedFailure,
  effect: (action, { getState }) => {
    const refusal = addPromoCode.rejected.match(action) ? action.payload?.errorType : undefined;
    if (refusal && refusal !== PromoCodeErrors.UNKNOWN_ERROR) return;
    const { type, payload, error, meta } = action;
    const details = failureDetails(payload ? redactedJson(payload) : error.message, meta.arg ?? {});
    LOG.error(
      `Error occured: ${type} for order id: ${selectCheckoutOrderId(getState())}${details}`,
    );
  },
});

startListening({
  actionCreator: processOrder.rejected,
  effect: ({ type, error, meta }, { getState }) => {
    const details = failureDetails(error.message, { paymentMethod: meta.arg.payment?.method });
    LOG.error(
      `Error occurred: ${type} for order id: ${selectCheckoutOrderId(getState())}${details}`,
    );
  },
});

startListening({
  actionCreator: checkoutOrderPlacedSuccessfully,
  effect: ({ payload: { attributes } }, { getState }) => {
    const method = selectChosenPaymentMethod(getState());
    LOG.info(
      `Order Placed Successfully using native checkout for order id ${attributes.orderId}\n    , paymentMethod: ${method?.trackingLabel || method?.label}`,
    );
  },
});
