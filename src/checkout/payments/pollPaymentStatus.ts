import { isTransportFailure } from '@/api/client/isTransportFailure';
import { fetchPaymentStatus } from '@/api/services/payment';
import { createAppAsyncThunk } from '@/state/access';
import type { Tracked } from '../state/checkoutRecords';
import { BillStatus } from './paymentResults';

const POLL_INTERVAL_MS = 800;
const MAX_POLLS = 100;
/** More than one, because a request whose connection broke may still be on its way. */
const MAX_POLLS_WITHOUT_PAYMENT = 3;

const finalStatuses = new Set<string | null>(Object.values(BillStatus));

/** Undefined after a transport failure, which says nothing about the payment. */
async function fetchStatus(orderId: string) {
  const response = await fetchPaymentStatus(orderId).catch((error: unknown) => {
    if (!isTransportFailure(error)) throw error;
  });
  if (!response) return undefined;
  if (!response.data?.paymentStatus) throw new Error('Polling payment status failed');
  return response.data.paymentStatus;
}

interface PollOptions {
  orderId: string;
  /** The payment request got no response: give up early if the server knows no payment. */
  isUnconfirmed?: boolean;
}

export const pollPaymentStatus = createAppAsyncThunk(
  'checkout/pollPaymentStatus',
  async ({ orderId, isUnconfirmed }: Tracked<PollOptions>) => {
    let pollsWithoutPayment = 0;
    for (let polls = 0; polls < MAX_POLLS; polls += 1) {
      const record = await fetchStatus(orderId);
      if (record && finalStatuses.has(record.paymentStatus)) return record;
      if (record && !record.paymentMethod) pollsWithoutPayment += 1;
      if (isUnconfirmed && pollsWithoutPayment >= MAX_POLLS_WITHOUT_PAYMENT) {
        throw new Error('The server knows no payment of this order');
      }
      await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    }
    throw new Error(`Polling payment status failed after ${MAX_POLLS} iterations.`);
  },
);
