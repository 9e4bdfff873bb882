import { fetchPaymentStatus } from '@/api/services/payment';
import { withTimeout } from '@/lib/withTimeout';
import { CheckoutError } from '../state/checkoutError';
import type { Tracked } from '../state/checkoutRecords';
import { createOrderThunk } from '../state/createOrderThunk';
import { progressOf } from './paymentResults';

const POLL_INTERVAL_MS = 800;
/** The customer cannot leave the checkout until then. The last response may take `LAST_POLL_MS` more. */
const MAX_WAIT_MS = 18_000;
const LAST_POLL_MS = 5000;
const MAX_POLLS_WITHOUT_PAYMENT = 3;

interface PollOptions {
  orderId: string;
  /**
   * The server has refused the payment's request. If it still knows no payment after a few polls,
   * there is none.
   */
  isRefused?: boolean;
  /** Called while the server knows no payment: its request may have been lost. */
  repeat?: () => void;
}

/** Asks until the status is final, which may still wait for the customer. */
export const pollPaymentStatus = createOrderThunk(
  'checkout/pollPaymentStatus',
  async ({ orderId, isRefused, repeat }: Tracked<PollOptions>, { getState }) => {
    const end = Date.now() + MAX_WAIT_MS;
    let pollsWithoutPayment = 0;
    for (;;) {
      // Throws once nobody waits for it, so that the next customer's token is never sent for it.
      getState();
      if (pollsWithoutPayment >= MAX_POLLS_WITHOUT_PAYMENT) repeat?.();
      // A lost connection may come back, and an error says nothing about the payment.
      const poll = fetchPaymentStatus(orderId).catch(() => undefined);
      const response = await withTimeout(poll, Math.max(end - Date.now(), LAST_POLL_MS));
      const record = response?.data?.paymentStatus;
      if (record) {
        const progress = progressOf(record);
        if (progress === 'none') pollsWithoutPayment += 1;
        else if (progress !== 'pending') return record;
        if (isRefused && pollsWithoutPayment >= MAX_POLLS_WITHOUT_PAYMENT) return record;
      }
      if (Date.now() >= end) throw new CheckoutError('resultUnknown');
      await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
    }
  },
);
