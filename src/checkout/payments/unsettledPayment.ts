import { fetchActiveOrders } from '@/api/services/order';
import { fetchPaymentStatus } from '@/api/services/payment';
import { dispatch, getState } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { haveSameProduct, readCart } from '../order/orderedUnits';
import type { Tracked, UnsettledPayment } from '../state/checkoutRecords';
import { selectOrderedCart } from '../state/checkoutSelectors';
import { createOrderThunk } from '../state/createOrderThunk';
import { type PaymentProgress, isAccepted, progressOf } from './paymentResults';
import { findUnsettledPayment, markPayment, settlePayment } from './settlePayment';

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

/** While the customer orders other products, the payment of these is no news. */
const concerns = ({ orderId, cart }: UnsettledPayment, awaitedId?: string): boolean =>
  !awaitedId || orderId === awaitedId || haveSameProduct(cart, selectOrderedCart(getState()).cart);

async function fetchProgress(orderId: string): Promise<PaymentProgress> {
  try {
    return progressOf((await fetchPaymentStatus(orderId)).data?.paymentStatus);
  } catch {
    // The status of an order that the server does not know always fails, and would block checkout.
    const active = (await fetchActiveOrders()).data?.getUserActiveOrders;
    return active?.some((order) => order.orderId === orderId) ? 'pending' : 'none';
  }
}

/**
 * The order's payment, if its request can no longer reach the server. Until it has one, the server calls
 * the order pending.
 */
export async function findLostPayment(orderId: string): Promise<UnsettledPayment | undefined> {
  const payment = await findUnsettledPayment(orderId);
  if (!payment || payment.stage === 'placed' || mayStillArrive(payment)) return undefined;
  return (await fetchProgress(orderId)) === 'none' ? payment : undefined;
}

interface EarlierOrder {
  orderId: string;
  progress: 'pending' | 'waiting' | 'paid';
}

/**
 * An order that is paid, or may still be, and that the customer has to see before they order again or
 * pay for `awaitedId`. By then they know of an earlier one that is pending, unless they have been told
 * that it was refused. Whoever asks tells them. Rejects without a response.
 */
export async function findEarlierOrder(awaitedId?: string): Promise<EarlierOrder | undefined> {
  let pending: EarlierOrder | undefined;
  for (const payment of await AppStorage.getUnsettledPayments()) {
    const { orderId, stage } = payment;
    // The units of a placed order have left the cart.
    if (stage === 'placed' || !concerns(payment, awaitedId)) continue;
    const progress = await fetchProgress(orderId);
    const isOnItsWay = progress === 'none' && stage !== 'refused' && mayStillArrive(payment);
    const isEarlier = awaitedId !== undefined && awaitedId !== orderId;
    if (progress === 'paid' || (progress === 'waiting' && !isEarlier)) return { orderId, progress };
    const isKnown = isEarlier && stage !== 'refused';
    if ((progress === 'pending' || isOnItsWay) && !isKnown) {
      pending = { orderId, progress: 'pending' };
    }
    // The customer is ordering its units again already, and need not be told.
    if (progress === 'failed') await dispatch(settlePayment(orderId, progress));
  }
  if (pending) await markPayment(pending.orderId);
  return pending;
}

/** For the press that confirms the order in checkout. */
export const checkPayments = createOrderThunk(
  'checkout/checkPayments',
  ({ orderId }: Tracked<{ orderId: string }>) => findEarlierOrder(orderId),
);

/** Depends on what the customer has been told, and on how far the payment has come. */
function reactionTo(
  { stage }: UnsettledPayment,
  progress: PaymentProgress,
): 'show' | 'settle' | 'ask later' {
  if (progress === 'pending') return 'ask later';
  if (stage === 'placed') {
    if (progress === 'waiting') return 'ask later';
    return progress === 'failed' ? 'show' : 'settle';
  }
  return stage === 'refused' && progress === 'none' ? 'settle' : 'show';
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
      const { orderId, isPlus } = stored;
      const { awaitedId } = look();
      // Whoever is ordering is told of an unpaid PIX code afterwards.
      if ((stored.stage === 'placed' && awaitedId) || !concerns(stored, awaitedId)) continue;
      const response = await fetchPaymentStatus(orderId).catch(() => undefined);
      // The customer may have been shown this order meanwhile.
      const payment = await findUnsettledPayment(orderId);
      if (isGone()) return undefined;
      if (!payment) continue;
      const progress = response ? progressOf(response.data?.paymentStatus) : 'pending';
      const isOnItsWay = progress === 'none' && mayStillArrive(payment);
      // The customer is ordering the units of an earlier order again already.
      const isKnown = awaitedId !== undefined && awaitedId !== orderId && !isAccepted(progress);
      const reaction = isOnItsWay ? 'ask later' : reactionTo(payment, progress);
      if (reaction === 'show' && !isKnown) {
        const isInCart =
          payment.stage === 'placed' ||
          haveSameProduct(payment.cart, await dispatch(readCart(isPlus)));
        return { orderId, isPlus, progress, isInCart };
      }
      if (reaction !== 'ask later') await dispatch(settlePayment(orderId, progress));
      else if (payment.stage !== 'placed') expected.push(payment);
    }
    if (expected.length === 0) return undefined;
    const intervalMs = expected.some(mayStillArrive) ? POLL_INTERVAL_MS : SLOW_POLL_INTERVAL_MS;
    await new Promise((resolve) => setTimeout(resolve, intervalMs));
  }
}
