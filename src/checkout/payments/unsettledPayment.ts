import { fetchActiveOrders } from '@/api/services/order';
import { fetchPaymentStatus } from '@/api/services/payment';
import { dispatch, getState } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import type { UnsettledPayment } from '../state/checkoutRecords';
import { type PaymentProgress, isAccepted, progressOf } from './paymentResults';
import { followPaymentStatus } from './pollPaymentStatus';
import { findUnsettledPayment, settlePayment } from './settlePayment';

async function fetchProgress(orderId: string): Promise<PaymentProgress> {
  try {
    return progressOf((await fetchPaymentStatus(orderId)).data?.paymentStatus);
  } catch {
    // The status of an order that the server does not know always fails, and would block checkout.
    const active = (await fetchActiveOrders()).data?.getUserActiveOrders;
    return active?.some((order) => order.orderId === orderId) ? 'pending' : 'none';
  }
}

interface EarlierOrder {
  orderId: string;
  /** Its payment can still succeed or fail. */
  isPending: boolean;
}

/**
 * An earlier order that the cart may already have been paid with: one that is paid before one that
 * is pending. Rejects without a response.
 */
export async function checkUnsettledPayments(): Promise<EarlierOrder | undefined> {
  let pending: EarlierOrder | undefined;
  for (const { orderId, stage } of await AppStorage.getUnsettledPayments()) {
    // The units of a placed order have left the cart.
    if (stage === 'placed') continue;
    const progress = await fetchProgress(orderId);
    if (isAccepted(progress)) return { orderId, isPending: false };
    if (progress === 'pending') pending = { orderId, isPending: true };
    // The customer is ordering its units again already, and need not be told.
    if (progress === 'failed') await dispatch(settlePayment(orderId, progress));
  }
  return pending;
}

/** How long a request may still be on its way after the app has stopped waiting for it. */
const REQUEST_LIFETIME_MS = 5 * 60_000;

const isRecent = ({ requestedAt = 0 }: UnsettledPayment) =>
  Date.now() - requestedAt < REQUEST_LIFETIME_MS;

/** What is to be done about a payment: show its result, settle it unseen, or ask again later. */
export function reactionTo(
  { stage }: Pick<UnsettledPayment, 'stage'>,
  progress: PaymentProgress,
  mayStillArrive: boolean,
): 'show' | 'settle' | 'ask later' {
  if (progress === 'failed') return 'show';
  if (progress === 'none') return mayStillArrive ? 'ask later' : 'settle';
  if (progress === 'pending') return 'ask later';
  if (!stage) return 'show';
  return stage === 'placed' && progress === 'waiting' ? 'ask later' : 'settle';
}

interface PaymentNews {
  orderId: string;
  /** The assortment whose cart the order came from. */
  isPlus: boolean;
  progress: PaymentProgress;
}

/**
 * Waits for the result of a payment that has just been requested, and asks once about older ones.
 * Resolves to the first result that the customer has to be shown.
 */
export async function followUnsettledPayments(): Promise<PaymentNews | undefined> {
  const customerId = selectUserId(getState());
  const requireOwner = () => {
    if (selectUserId(getState()) !== customerId) throw new Error('The customer has signed out');
  };
  for (const payment of await AppStorage.getUnsettledPayments()) {
    requireOwner();
    const { orderId, isPlus, stage } = payment;
    const mayStillArrive = isRecent(payment);
    const request =
      mayStillArrive && !stage
        ? followPaymentStatus({ orderId, isUnconfirmed: true }, requireOwner)
        : fetchPaymentStatus(orderId).then(({ data }) => data?.paymentStatus);
    const record = await request.catch(() => undefined);
    // The customer may have been shown this order meanwhile.
    const current = record && (await findUnsettledPayment(orderId));
    if (!current) continue;
    const progress = progressOf(record);
    const reaction = reactionTo(current, progress, mayStillArrive);
    if (reaction === 'show') return { orderId, isPlus, progress };
    if (reaction === 'settle') await dispatch(settlePayment(orderId, progress));
  }
  return undefined;
}
