import { isTransportFailure } from '@/api/client/isTransportFailure';
import type { AppDispatch } from '@/state/access';
import { CheckoutStatuses, type OrderProcessingResult } from '../state/checkoutRecords';
import { resultOfStatus } from './paymentResults';
import {
  POLLS_EXHAUSTED_MESSAGE,
  STATUS_UNKNOWN_MESSAGE,
  pollPaymentStatus,
} from './pollPaymentStatus';

/** A payment request failed in transport, so the customer may have been charged. */
class LostResponseError extends Error {}

/** For the `catch` of a request that pays an order. */
export function markLostResponse(error: Error): never {
  throw isTransportFailure(error) ? new LostResponseError(error.message, { cause: error }) : error;
}

/**
 * Polls a payment to its result. After `lostResponse` the status is the only way to learn the
 * outcome: the request is never sent again, and its failure stands if there is no payment.
 */
export async function followPayment(
  orderId: string,
  dispatch: AppDispatch,
  lostResponse?: LostResponseError,
): Promise<OrderProcessingResult> {
  const outcome = await dispatch(
    pollPaymentStatus({
      orderId,
      isUnconfirmed: lostResponse !== undefined,
      status: CheckoutStatuses.POLLING_PAYMENT_STATUS,
    }),
  );
  if (!pollPaymentStatus.fulfilled.match(outcome)) {
    const { message } = outcome.error;
    if (message === STATUS_UNKNOWN_MESSAGE || message === POLLS_EXHAUSTED_MESSAGE) {
      throw new Error(STATUS_UNKNOWN_MESSAGE);
    }
    throw lostResponse ?? new Error('Payment status not found for card payment');
  }
  return resultOfStatus(orderId, outcome.payload.paymentStatus);
}

/** For the `catch` around a payment: follows it after a lost response, and rethrows anything else. */
export const followIfLost = (orderId: string, dispatch: AppDispatch) => (error: unknown) => {
  if (!(error instanceof LostResponseError)) throw error;
  return followPayment(orderId, dispatch, error);
};
