import type { AppDispatch } from '@/state/access';
import { CheckoutStatuses, type OrderProcessingResult } from '../state/checkoutRecords';
import { progressOf, resultOf } from './paymentResults';
import {
  POLLS_EXHAUSTED_MESSAGE,
  STATUS_UNKNOWN_MESSAGE,
  pollPaymentStatus,
} from './pollPaymentStatus';

/** A request that pays an order has failed, yet the customer may have been charged. */
class UnconfirmedPaymentError extends Error {}

/**
 * For the `catch` of such a request. An error in the response proves nothing either: the bank may
 * have accepted the payment before the server failed.
 */
export function markUnconfirmed(error: Error): never {
  throw new UnconfirmedPaymentError(error.message, { cause: error });
}

/**
 * Polls a payment to its result. After `failure` the status is the only way to learn the outcome:
 * the request is never sent again, and its failure stands if there is no payment.
 */
export async function followPayment(
  orderId: string,
  dispatch: AppDispatch,
  failure?: UnconfirmedPaymentError,
): Promise<OrderProcessingResult> {
  const outcome = await dispatch(
    pollPaymentStatus({
      orderId,
      isUnconfirmed: failure !== undefined,
      status: CheckoutStatuses.POLLING_PAYMENT_STATUS,
    }),
  );
  if (pollPaymentStatus.fulfilled.match(outcome)) {
    const progress = progressOf(outcome.payload);
    if (progress !== 'none') return resultOf(orderId, progress);
  } else if (
    [STATUS_UNKNOWN_MESSAGE, POLLS_EXHAUSTED_MESSAGE].includes(outcome.error.message ?? '')
  ) {
    throw new Error(STATUS_UNKNOWN_MESSAGE);
  }
  throw failure ?? new Error('Payment status not found for card payment');
}

/** For the `catch` around a payment: follows one that may have been made, and rethrows the rest. */
export const followIfUnconfirmed = (orderId: string, dispatch: AppDispatch) => (error: unknown) => {
  if (!(error instanceof UnconfirmedPaymentError)) throw error;
  return followPayment(orderId, dispatch, error);
};
