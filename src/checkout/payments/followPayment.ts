import { withTimeout } from '@/lib/withTimeout';
import type { AppDispatch } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { isRefusal, orderIdOf } from '../order/orderResponses';
import { CheckoutError } from '../state/checkoutError';
import { CheckoutStatuses, type OrderProcessingResult } from '../state/checkoutRecords';
import { progressOf, resultOf } from './paymentResults';
import { pollPaymentStatus } from './pollPaymentStatus';
import { markPayment, rememberPayment } from './settlePayment';
import { findEarlierOrder } from './unsettledPayment';

/**
 * How long the response to a payment is waited for before the payment's status is asked for. The
 * server refuses a request sooner than that: an error that comes later may mean that it has given
 * up on the bank.
 */
const MAX_RESPONSE_MS = 5000;

/** The customer may have been charged; only the payment's status tells. */
class UnconfirmedPaymentError extends Error {
  /** Sends the request again, once, if it has failed. */
  repeat?: () => void;
  /** The order that has been paid, if it is an earlier one. */
  orderId?: string;
}

/**
 * Waits for the response to a request that pays an order. Without one, the request goes on: a bank
 * or a stalled connection may take a minute. An error in the response proves nothing either: the
 * bank may have accepted the payment before the server failed.
 */
export async function responseTo<Response>(request: Promise<Response>): Promise<Response> {
  try {
    const response = await withTimeout(request, MAX_RESPONSE_MS);
    if (!response) throw new Error('The payment got no response in time');
    return response;
  } catch (error) {
    throw new UnconfirmedPaymentError((error as Error).message, { cause: error });
  }
}

/** Two at once could make two codes, so a response that only takes long is waited for. */
function repeatAfterFailure(request: Promise<unknown>, send: () => Promise<unknown>): () => void {
  let isDue = false;
  request.catch(() => (isDue = true));
  return () => {
    if (isDue) send().catch(() => {});
    isDue = false;
  };
}

/**
 * Pays the order in checkout, unless that would charge the customer for a second one unawares. A request
 * that charges nothing by itself, as for a PIX code, `isRepeatable`.
 */
export async function requestPayment<Response>(
  state: RootState,
  send: () => Promise<Response>,
  isRepeatable = false,
): Promise<Response> {
  // `confirmCheckout` has asked this, too, but a wallet's sheet may have been open for minutes since.
  const earlier = await findEarlierOrder(orderIdOf(state));
  if (earlier?.progress === 'pending') throw new CheckoutError('resultUnknown');
  if (earlier) {
    const error = new UnconfirmedPaymentError('Another payment has succeeded');
    throw Object.assign(error, { orderId: earlier.orderId });
  }
  await rememberPayment(state);
  const request = send();
  const repeat = isRepeatable ? repeatAfterFailure(request, send) : undefined;
  return responseTo(request).catch((error: UnconfirmedPaymentError) => {
    error.repeat = repeat;
    throw error;
  });
}

/**
 * Polls a payment to its result. After `failure` the status is the only way to learn the outcome:
 * a request that charges is never sent again, and a refusal stands if there is no payment.
 */
export async function followPayment(
  orderId: string,
  dispatch: AppDispatch,
  failure?: UnconfirmedPaymentError,
): Promise<OrderProcessingResult> {
  const isRefused = failure && isRefusal(failure.cause);
  const status = CheckoutStatuses.POLLING_PAYMENT_STATUS;
  const poll = pollPaymentStatus({ orderId, isRefused, repeat: failure?.repeat, status });
  const record = await dispatch(poll).unwrap();
  const progress = progressOf(record);
  if (!failure || progress !== 'none') return resultOf(orderId, progress);
  await markPayment(orderId, 'refused');
  throw failure;
}

/** For the `catch` around a payment: follows one that may have been made, and rethrows the rest. */
export const followIfUnconfirmed = (orderId: string, dispatch: AppDispatch) => (error: unknown) => {
  if (!(error instanceof UnconfirmedPaymentError)) throw error;
  return followPayment(error.orderId ?? orderId, dispatch, error);
};
