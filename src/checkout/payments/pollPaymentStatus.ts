import { TimeoutError } from 'rxjs';
import { EmptyResponseError } from '@/api/client/emptyResponseLink';
import { isTransportFailure } from '@/api/client/isTransportFailure';
import { fetchPaymentStatus } from '@/api/services/payment';
import type { Tracked } from '../state/checkoutRecords';
import { createOrderThunk } from '../state/createOrderThunk';
import { isAccepted, progressOf } from './paymentResults';

const POLL_INTERVAL_MS = 800;
const MAX_POLLS = 100;
/** More than one, because a request whose connection broke may still be on its way. */
const MAX_POLLS_WITHOUT_PAYMENT = 3;
/** More than one, because an error response says nothing about the payment either. */
const MAX_ERRORS = 3;

/** The polling ended without a result, so the payment may have succeeded, or still succeed. */
export const STATUS_UNKNOWN_MESSAGE = 'The result of the payment is unknown';
export const POLLS_EXHAUSTED_MESSAGE = `Polling payment status failed after ${MAX_POLLS} iterations.`;

/** Asks once how far the order's payment has come. */
export const checkPayment = createOrderThunk(
  'checkout/checkPayment',
  async ({ orderId }: Tracked<{ orderId: string }>) =>
    progressOf((await fetchPaymentStatus(orderId)).data?.paymentStatus),
);

interface PollOptions {
  orderId: string;
  /**
   * The payment request has failed. If the server still knows no payment after a few polls, there is
   * none; until then, a failed payment is that of an earlier attempt.
   */
  isUnconfirmed?: boolean;
}

/**
 * Asks until the status is final, which may still wait for the customer. `requireOwner` throws once
 * nobody waits for it, so that the next customer's token is never sent for it.
 */
export async function followPaymentStatus(
  { orderId, isUnconfirmed }: PollOptions,
  requireOwner: () => unknown,
) {
  let pollsWithoutPayment = 0;
  let errors = 0;
  for (let polls = 0; polls < MAX_POLLS; polls += 1) {
    requireOwner();
    const response = await fetchPaymentStatus(orderId).catch((error: unknown) => {
      // A lost connection may come back, but a hundred timeouts would take half an hour.
      const isLost = isTransportFailure(error) && !(error instanceof TimeoutError);
      if (!isLost || error instanceof EmptyResponseError) errors += 1;
      if (errors >= MAX_ERRORS) throw new Error(STATUS_UNKNOWN_MESSAGE, { cause: error });
    });
    const record = response?.data?.paymentStatus;
    if (record) {
      const progress = progressOf(record);
      if (isAccepted(progress) || (progress === 'failed' && !isUnconfirmed)) return record;
      if (progress !== 'pending') pollsWithoutPayment += 1;
      if (isUnconfirmed && pollsWithoutPayment >= MAX_POLLS_WITHOUT_PAYMENT) return record;
    }
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
  }
  throw new Error(POLLS_EXHAUSTED_MESSAGE);
}

export const pollPaymentStatus = createOrderThunk(
  'checkout/pollPaymentStatus',
  (options: Tracked<PollOptions>, { getState }) => followPaymentStatus(options, getState),
);
