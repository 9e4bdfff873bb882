import { fetchActiveOrders } from '@/api/services/order';
import { fetchPaymentStatus } from '@/api/services/payment';
import type { Cart } from '@/cart/cartRecords';
import { selectCart } from '@/cart/cartSelectors';
import { resetCart, setCart } from '@/cart/cartSlice';
import { readStoredCart, storeCart } from '@/cart/sync/storedCart';
import type { AppThunk } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { AppStorage } from '@/state/storage/storage';
import { completedOrderOf } from '../listeners/checkoutEventAttributes';
import { orderIdOf } from '../order/orderResponses';
import { checkoutOrderRecovered } from '../state/checkoutActions';
import type { UnsettledPayment } from '../state/checkoutRecords';
import { selectIsCheckoutLoading } from '../state/derivedSelectors';
import { BillStatus } from './paymentResults';

/** Stored before the payment is requested, since the app may be closed before it has the result. */
export const rememberPayment = (state: RootState) =>
  AppStorage.setUnsettledPayment({
    orderId: orderIdOf(state),
    cart: selectCart(state),
    isPlus: selectIsTovuPlusModeSelected(state),
    completedOrder: completedOrderOf(state),
  });

type PaymentProgress = 'none' | 'pending' | 'accepted';

async function fetchProgress(orderId: string): Promise<PaymentProgress> {
  try {
    const record = (await fetchPaymentStatus(orderId)).data?.paymentStatus;
    if (!record?.paymentMethod || record.paymentStatus === BillStatus.FAILED) return 'none';
    return (record.paymentStatus ?? '') in BillStatus ? 'accepted' : 'pending';
  } catch {
    // The status of an order that the server does not know always fails, and would block checkout.
    const active = (await fetchActiveOrders()).data?.getUserActiveOrders;
    return active?.some((order) => order.orderId === orderId) ? 'pending' : 'none';
  }
}

const withoutUnits = (cart: Cart, ordered: Cart): Cart =>
  Object.fromEntries(
    Object.entries(cart)
      .map(([sku, units]) => [sku, units.slice(ordered[sku]?.length ?? 0)] as const)
      .filter(([, units]) => units.length > 0),
  );

/** Units that the customer has added since the order stay in the cart. */
const removeOrderedUnits =
  ({ cart: ordered, isPlus }: UnsettledPayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = isPlus === selectIsTovuPlusModeSelected(getState());
    const cart = isCurrent ? selectCart(getState()) : await readStoredCart(isPlus);
    const rest = withoutUnits(cart, ordered);
    if (isCurrent) dispatch(Object.keys(rest).length > 0 ? setCart(rest) : resetCart());
    storeCart(rest, isPlus);
  };

interface EarlierOrder {
  orderId: string;
  /** Its payment can still succeed or fail. */
  isPending: boolean;
}

const check = (): AppThunk<Promise<EarlierOrder | undefined>> => async (dispatch, getState) => {
  const payment = await AppStorage.getUnsettledPayment();
  if (!payment) return undefined;
  const { orderId } = payment;
  // A running `processOrder` empties the cart and reports the order itself.
  const isFollowed = selectIsCheckoutLoading(getState(), [CheckoutStatuses.PROCESSING_ORDER]);
  const progress = isFollowed ? 'pending' : await fetchProgress(orderId);
  // The payment stays stored until the next one replaces it: its request may still be on its way.
  if (progress === 'none') return undefined;
  if (progress === 'accepted') {
    dispatch(checkoutOrderRecovered(payment.completedOrder));
    await dispatch(removeOrderedUnits(payment));
    await AppStorage.clearUnsettledPayment();
  }
  return { orderId, isPending: progress === 'pending' };
};

/** Shared by overlapping callers, which would each remove the ordered units. */
let runningCheck: Promise<EarlierOrder | undefined> | undefined;

/**
 * Asks about the last payment whose result the app never got, and takes its units out of the cart
 * if it was accepted. Resolves to its order unless that has no payment; rejects without a response.
 */
export const checkUnsettledPayment =
  (): AppThunk<Promise<EarlierOrder | undefined>> => (dispatch) =>
    (runningCheck ??= dispatch(check()).finally(() => {
      runningCheck = undefined;
    }));
