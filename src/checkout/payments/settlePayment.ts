import { updateVoucher } from '@/cart/vouchers/nextVoucher';
import { createQueue } from '@/lib/createQueue';
import type { AppThunk } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { clearCartCorrection } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { endPurchase } from '../choices/endPurchase';
import { completedOrderOf } from '../listeners/checkoutEventAttributes';
import {
  haveSameProduct,
  removeOrderedUnits,
  returnOrderedUnits,
  withoutUnits,
} from '../order/orderedUnits';
import { orderIdOf } from '../order/orderResponses';
import { checkoutOrderPlacedSuccessfully } from '../state/checkoutActions';
import type { OrderedCart, UnsettledPayment } from '../state/checkoutRecords';
import {
  selectCheckoutVoucher,
  selectOrderedCart,
  selectStorablePurchase,
} from '../state/checkoutSelectors';
import { type PaymentProgress, isAccepted } from './paymentResults';

/** Two changes at once would write over each other, or return an order's units twice. */
const inTurn = createQueue();

/** Stores what `next` makes of the order's payment; without a result the payment is forgotten. */
async function store(orderId: string, next?: UnsettledPayment): Promise<void> {
  const payments = await AppStorage.getUnsettledPayments();
  const others = payments.filter((payment) => payment.orderId !== orderId);
  await AppStorage.setUnsettledPayments(next ? [...others, next] : others);
}

const recordOf = (state: RootState): UnsettledPayment => ({
  orderId: orderIdOf(state),
  ...selectOrderedCart(state),
  purchase: selectStorablePurchase(state),
  voucher: selectCheckoutVoucher(state) ?? undefined,
  completedOrder: completedOrderOf(state),
  requestedAt: Date.now(),
});

/** Stored before the payment is requested, since the app may be closed before it has the result. */
export const rememberPayment = (state: RootState): Promise<void> =>
  inTurn(() => store(orderIdOf(state), recordOf(state)));

export async function findUnsettledPayment(orderId: string) {
  const payments = await AppStorage.getUnsettledPayments();
  return payments.find((payment) => payment.orderId === orderId);
}

/** The order whose payment has been requested last, and has no result yet. */
export async function findPendingOrder(): Promise<string | undefined> {
  const payments = await AppStorage.getUnsettledPayments();
  // Earlier versions of the app have stored other stages.
  return payments.findLast(({ stage }) => stage !== 'placed' && stage !== 'refused')?.orderId;
}

/** The bank's return link may have started the app, so that only the storage has the order. */
export const findOrderBeingPaid = async (state: RootState): Promise<string | undefined> =>
  orderIdOf(state) || findPendingOrder();

/** Call it when the customer is told that a payment was "refused" or, without a `stage`, that it is pending. */
export const markPayment = (orderId: string, stage?: 'refused'): Promise<void> =>
  inTurn(async () => {
    const payment = await findUnsettledPayment(orderId);
    if (payment && payment.stage !== 'placed') await store(orderId, { ...payment, stage });
  });

/** What is left to remember of an earlier payment once the products of `cart` have been ordered. */
function afterOrder(earlier: UnsettledPayment, { cart }: OrderedCart): UnsettledPayment[] {
  if (!haveSameProduct(earlier.cart, cart)) return [earlier];
  // The customer did not want to wait for it, and has ordered its products again.
  if (earlier.stage !== 'placed') return [];
  // A PIX code that is never paid returns only what has not been ordered again.
  const left = withoutUnits(earlier.cart, cart);
  return Object.keys(left).length > 0 ? [{ ...earlier, cart: left }] : [];
}

async function forgetReplaced(order: UnsettledPayment): Promise<void> {
  const { isPlus, requestedAt = 0 } = order;
  const payments = await AppStorage.getUnsettledPayments();
  const next = payments.flatMap((other) =>
    other.isPlus === isPlus && (other.requestedAt ?? 0) < requestedAt
      ? afterOrder(other, order)
      : other,
  );
  await AppStorage.setUnsettledPayments(next);
}

/**
 * Brings the cart and the events in line with what has become of a payment. One that waits for the
 * customer stays stored: its order is placed, but may still come to nothing.
 */
export const settlePayment =
  (orderId: string, progress: PaymentProgress): AppThunk<Promise<void>> =>
  (dispatch) =>
    inTurn(async () => {
      const payment = await findUnsettledPayment(orderId);
      if (!payment) return;
      const isPlaced = payment.stage === 'placed';
      const { voucher, isPlus, purchase } = payment;
      if (isAccepted(progress) && !isPlaced) {
        // Before the cart changes, because the order's analytics events read it.
        dispatch(checkoutOrderPlacedSuccessfully(payment.completedOrder));
        // A cart that had none of its units is that of another purchase, whose choices and voucher stay.
        if (await dispatch(removeOrderedUnits(payment))) {
          await dispatch(endPurchase(isPlus));
          if (voucher) dispatch(updateVoucher({ type: 'used', voucher }));
        }
        // The order itself may have bought the last units, and so have corrected the cart.
        dispatch(clearCartCorrection());
        await forgetReplaced(payment);
      } else if (progress === 'failed' && isPlaced) {
        await dispatch(returnOrderedUnits(payment));
        // The customer may have begun another purchase since.
        if (purchase && !(await AppStorage.getPurchase(isPlus))) {
          await AppStorage.setPurchase(isPlus, purchase);
        }
        if (voucher) dispatch(updateVoucher({ type: 'unpaid', voucher, isPlus }));
      }
      await store(orderId, progress === 'waiting' ? { ...payment, stage: 'placed' } : undefined);
    });
