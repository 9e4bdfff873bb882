import { fetchActiveOrders } from '@/api/services/order';
import { fetchPaymentStatus } from '@/api/services/payment';
import { dispatch, getState } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { haveSameProduct } from '../order/orderedUnits';
import type { Tracked, UnsettledPayment } from '../state/checkoutRecords';
import { selectOrderedCart } from '../state/checkoutSelectors';
import { createOrderThunk } from '../state/createOrderThunk';
import { type PaymentProgress, type PaymentRecord, isAccepted, progressOf } from './paymentResults';
import {
  findUnsettledPayment,
  hasUnitsInCart,
  settlePayment,
  withdrawRefusal,
} from './settlePayment';

/**
 * How long a bank, a server or a stalled connection may take to carry out a request after the app
 * has stopped waiting for it.
 */
const REQUEST_LIFETIME_MS = 5 * 60_000;
const POLL_INTERVAL_MS = 3000;
/** For a payment older than `REQUEST_LIFETIME_MS`: its bank may take hours. */
const SLOW_POLL_INTERVAL_MS = 20_000;

const mayStillArrive = ({ requestedAt = 0 }: UnsettledPayment) =>
  Date.now() - requestedAt < REQUEST_LIFETIME_MS;

/** A payment that the server does not know yet is pending, too, unless the server has refused it. */
function progressNow(payment: UnsettledPayment, record?: PaymentRecord): PaymentProgress {
  const progress = progressOf(record);
  const isOnItsWay = payment.stage !== 'refused' && mayStillArrive(payment);
  return progress === 'none' && isOnItsWay ? 'pending' : progress;
}

async function fetchProgress(payment: UnsettledPayment): Promise<PaymentProgress> {
  try {
    return progressNow(payment, (await fetchPaymentStatus(payment.orderId)).data?.paymentStatus);
  } catch {
    // The status of an order that the server does not know always fails, and would block checkout.
    const active = (await fetchActiveOrders()).data?.getUserActiveOrders;
    const isActive = active?.some((order) => order.orderId === payment.orderId);
    return isActive ? 'pending' : progressNow(payment);
  }
}

/** Asks once how far the payment of the order in checkout has come, if it has been requested. */
export const checkPayment = createOrderThunk(
  'checkout/checkPayment',
  async ({ orderId }: Tracked<{ orderId: string }>): Promise<PaymentProgress> => {
    const payment = await findUnsettledPayment(orderId);
    return payment ? fetchProgress(payment) : 'none';
  },
);

/**
 * The order's payment, if its request can no longer reach the server. Until it has one, the server calls
 * the order pending.
 */
export async function findLostPayment(orderId: string): Promise<UnsettledPayment | undefined> {
  const payment = await findUnsettledPayment(orderId);
  if (!payment || payment.stage === 'placed' || mayStillArrive(payment)) return undefined;
  return (await fetchProgress(payment)) === 'none' ? payment : undefined;
}

/**
 * While the customer orders other products, the payment of these is no news. One that was refused is:
 * they would not have ordered again, had they known that it may succeed.
 */
const concerns = ({ orderId, cart, stage }: UnsettledPayment, awaitedId?: string): boolean =>
  !awaitedId ||
  orderId === awaitedId ||
  stage === 'refused' ||
  haveSameProduct(cart, selectOrderedCart(getState()).cart);

interface EarlierOrder {
  orderId: string;
  progress: 'pending' | 'waiting' | 'paid';
  /** It is pending, although the customer has been told that the payment was refused. */
  isUnexpected?: boolean;
}

/**
 * The last order that the cart may already have been paid with: one that is paid, or else waits for
 * the customer, or else is pending. With `awaitedId`, which is being paid, orders of other products do
 * not count. Whoever asks tells the customer. Rejects without a response.
 */
export async function checkUnsettledPayments(
  awaitedId?: string,
): Promise<EarlierOrder | undefined> {
  let earlier: EarlierOrder | undefined;
  for (const payment of await AppStorage.getUnsettledPayments()) {
    const { orderId, stage } = payment;
    // The units of a placed order have left the cart.
    if (stage === 'placed' || !concerns(payment, awaitedId)) continue;
    const progress = await fetchProgress(payment);
    if (progress === 'paid') return { orderId, progress };
    if (progress === 'waiting' || (progress === 'pending' && earlier?.progress !== 'waiting')) {
      earlier = { orderId, progress, isUnexpected: progress === 'pending' && stage === 'refused' };
    }
    // The customer is ordering its units again already, and need not be told.
    if (progress === 'failed') await dispatch(settlePayment(orderId, progress));
  }
  if (earlier?.isUnexpected) await withdrawRefusal(earlier.orderId);
  return earlier;
}

/**
 * What is to be done about a payment: show its result, settle it unseen, or ask again later. While
 * the customer waits for the order `awaitedId`, the failure of another one is no news: they are
 * ordering its units again.
 */
export function reactionTo(
  payment: UnsettledPayment,
  progress: PaymentProgress,
  awaitedId?: string,
): 'show' | 'settle' | 'ask later' {
  const { orderId, stage } = payment;
  if (progress === 'pending') return 'ask later';
  if (stage === 'placed') {
    if (progress === 'waiting') return 'ask later';
    return progress === 'failed' ? 'show' : 'settle';
  }
  if (isAccepted(progress)) return stage === 'seen' && !awaitedId ? 'settle' : 'show';
  // The customer knows, but the bank may have accepted it all the same.
  if (stage === 'refused' && progress === 'none') {
    return mayStillArrive(payment) ? 'ask later' : 'settle';
  }
  return awaitedId && orderId !== awaitedId ? 'settle' : 'show';
}

interface PaymentNews {
  orderId: string;
  /** The assortment whose cart the order came from. */
  isPlus: boolean;
  progress: PaymentProgress;
  /** Whether that cart has products of the order, or gets them back because it is never paid. */
  isInCart: boolean;
}

/** Where a result would be shown. */
interface Place {
  isInFront: boolean;
  /** The order for whose payment the customer waits there, if for any. */
  awaitedId?: string;
}

/**
 * Resolves to the first result that the customer has to be shown, or to nothing once none is
 * expected soon. Asks every few seconds while `look` says that they are there, but only once about
 * a PIX code, which they have ten minutes to pay.
 */
export async function followUnsettledPayments(
  look: () => Place = () => ({ isInFront: true }),
): Promise<PaymentNews | undefined> {
  const customerId = selectUserId(getState());
  const isGone = () => selectUserId(getState()) !== customerId || !look().isInFront;
  for (;;) {
    const expected: UnsettledPayment[] = [];
    for (const stored of await AppStorage.getUnsettledPayments()) {
      if (isGone()) return undefined;
      const { orderId, isPlus, stage } = stored;
      const { awaitedId } = look();
      // Whoever is ordering is told of an unpaid PIX code afterwards.
      if ((stage === 'placed' && awaitedId) || !concerns(stored, awaitedId)) continue;
      const response = await fetchPaymentStatus(orderId).catch(() => undefined);
      const record = response?.data?.paymentStatus;
      // The customer may have been shown this order meanwhile.
      const payment = await findUnsettledPayment(orderId);
      if (isGone()) return undefined;
      if (!payment) continue;
      const progress = record ? progressNow(payment, record) : 'pending';
      const reaction = reactionTo(payment, progress, look().awaitedId);
      if (reaction === 'show') {
        const isInCart = payment.stage === 'placed' || hasUnitsInCart(payment);
        return { orderId, isPlus, progress, isInCart };
      }
      if (reaction === 'settle') await dispatch(settlePayment(orderId, progress));
      else if (payment.stage !== 'placed') expected.push(payment);
    }
    if (expected.length === 0) return undefined;
    const intervalMs = expected.some(mayStillArrive) ? POLL_INTERVAL_MS : SLOW_POLL_INTERVAL_MS;
    await new Promise((resolve) => setTimeout(resolve, intervalMs));
  }
}
