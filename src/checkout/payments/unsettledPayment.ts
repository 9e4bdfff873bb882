import { fetchActiveOrders } from '@/api/services/order';
import { fetchPaymentStatus } from '@/api/services/payment';
import { readStoredCart } from '@/cart/sync/storedCart';
import { dispatch, getState } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { haveSameProduct } from '../order/orderedUnits';
import { orderIdOf } from '../order/orderResponses';
import type { Tracked, UnsettledPayment } from '../state/checkoutRecords';
import { selectOrderedCart } from '../state/checkoutSelectors';
import { createOrderThunk } from '../state/createOrderThunk';
import { type PaymentProgress, type PaymentRecord, isAccepted, progressOf } from './paymentResults';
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

/**
 * The only place that decides when a payment counts as lost: the server has none although its request can no
 * longer arrive. Until then it is pending, unless the server has refused it.
 */
function progressNow(payment: UnsettledPayment, record?: PaymentRecord): PaymentProgress {
  const progress = progressOf(record);
  if (progress !== 'none' || payment.stage === 'placed') return progress;
  if (!mayStillArrive(payment)) return 'failed';
  return payment.stage === 'refused' ? 'none' : 'pending';
}

/**
 * Whether a payment matters to a customer who waits for the order `awaitedId`: its own does, and so does
 * that of an earlier order, if the order in checkout has some of the same products.
 */
function concerns({ orderId, cart }: UnsettledPayment, awaitedId?: string): boolean {
  if (!awaitedId || orderId === awaitedId) return true;
  const state = getState();
  return awaitedId === orderIdOf(state) && haveSameProduct(cart, selectOrderedCart(state).cart);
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

interface EarlierOrder {
  orderId: string;
  progress: 'pending' | 'waiting' | 'paid';
}

/**
 * Call it before an order is created or, with its `awaitedId`, paid. Resolves to the order that the caller
 * has to show instead, because its payment has succeeded or is pending. Whoever pays for `awaitedId` has
 * chosen not to wait for an earlier one that is pending, unless they believe that it was refused. Rejects
 * without a response.
 */
export async function findEarlierOrder(awaitedId?: string): Promise<EarlierOrder | undefined> {
  let pending: EarlierOrder | undefined;
  for (const payment of await AppStorage.getUnsettledPayments()) {
    const { orderId, stage } = payment;
    // The units of a placed order have left the cart.
    if (stage === 'placed' || !concerns(payment, awaitedId)) continue;
    const progress = await fetchProgress(payment);
    const isEarlier = awaitedId !== undefined && awaitedId !== orderId;
    if (progress === 'paid' || (progress === 'waiting' && !isEarlier)) return { orderId, progress };
    const isKnown = isEarlier && stage !== 'refused';
    if (progress === 'pending' && !isKnown) pending = { orderId, progress };
  }
  // Now the customer is told that it is pending, even if it had been "refused".
  if (pending) await markPayment(pending.orderId);
  return pending;
}

/** For the press that confirms the order in checkout. */
export const checkPayments = createOrderThunk(
  'checkout/checkPayments',
  ({ orderId }: Tracked<{ orderId: string }>) => findEarlierOrder(orderId),
);

/**
 * What is to be done about a payment: show its result, settle it unseen, or ask again later. A failure is
 * no news to a customer who has been told of a refusal, or is paying for the same products again.
 */
export function reactionTo(
  { orderId, stage }: Pick<UnsettledPayment, 'orderId' | 'stage'>,
  progress: PaymentProgress,
  awaitedId = orderId,
): 'show' | 'settle' | 'ask later' {
  if (progress === 'pending') return 'ask later';
  if (stage === 'placed') {
    if (progress === 'waiting') return 'ask later';
    return progress === 'failed' ? 'show' : 'settle';
  }
  if (isAccepted(progress)) return 'show';
  if (progress === 'none') return 'ask later';
  return stage === 'refused' || awaitedId !== orderId ? 'settle' : 'show';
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
      // An error says nothing about the payment.
      const progress = response ? progressNow(payment, response.data?.paymentStatus) : 'pending';
      const reaction = reactionTo(payment, progress, look().awaitedId);
      if (reaction === 'show') {
        const isInCart =
          payment.stage === 'placed' || haveSameProduct(payment.cart, await readStoredCart(isPlus));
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
