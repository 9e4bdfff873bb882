import { fetchActiveOrders } from '@/api/services/order';
import { fetchPaymentStatus } from '@/api/services/payment';
import type { Cart } from '@/cart/cartRecords';
import { selectCart } from '@/cart/cartSelectors';
import { resetCart, setCart } from '@/cart/cartSlice';
import { readStoredCart, storeCart } from '@/cart/sync/storedCart';
import { type AppThunk, getState } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { completedOrderOf } from '../listeners/checkoutEventAttributes';
import { orderIdOf } from '../order/orderResponses';
import { checkoutOrderRecovered } from '../state/checkoutActions';
import type { OrderProcessingResult, OrderedCart } from '../state/checkoutRecords';
import { selectOrderedCart } from '../state/checkoutSelectors';
import { BillStatus, resultOfStatus } from './paymentResults';
import { followPaymentStatus } from './pollPaymentStatus';

/** Stored before the payment is requested, since the app may be closed before it has the result. */
export const rememberPayment = (state: RootState) =>
  AppStorage.setUnsettledPayment({
    orderId: orderIdOf(state),
    ...selectOrderedCart(state),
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

interface EarlierOrder {
  orderId: string;
  /** Its payment can still succeed or fail. */
  isPending: boolean;
}

/** The order of the last payment without a result, unless it has failed. Rejects without a response. */
export async function checkUnsettledPayment(): Promise<EarlierOrder | undefined> {
  const { orderId } = (await AppStorage.getUnsettledPayment()) ?? {};
  const progress = orderId ? await fetchProgress(orderId) : 'none';
  return orderId && progress !== 'none'
    ? { orderId, isPending: progress === 'pending' }
    : undefined;
}

/**
 * Waits for the result of that payment. Undefined when it has none, or none yet: the request may
 * still be on its way, so the payment stays stored until the next one replaces it.
 */
export async function followUnsettledPayment(): Promise<OrderProcessingResult | undefined> {
  const { orderId } = (await AppStorage.getUnsettledPayment()) ?? {};
  if (!orderId) return undefined;
  const customerId = selectUserId(getState());
  const requireOwner = () => {
    if (selectUserId(getState()) !== customerId) throw new Error('The customer has signed out');
  };
  const record = await followPaymentStatus({ orderId, isUnconfirmed: true }, requireOwner).catch(
    () => undefined,
  );
  // The customer may have been shown this order, or have paid for another one, meanwhile.
  const isCurrent = (await AppStorage.getUnsettledPayment())?.orderId === orderId;
  return record && isCurrent ? resultOfStatus(orderId, record.paymentStatus) : undefined;
}

const withoutUnits = (cart: Cart, ordered: Cart): Cart =>
  Object.fromEntries(
    Object.entries(cart)
      .map(([sku, units]) => [sku, units.slice(ordered[sku]?.length ?? 0)] as const)
      .filter(([, units]) => units.length > 0),
  );

/** Units that the customer has added since, and the other assortment's cart, stay. */
export const removeOrderedUnits =
  ({ cart: ordered, isPlus }: OrderedCart): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = isPlus === selectIsTovuPlusModeSelected(getState());
    const cart = isCurrent ? selectCart(getState()) : await readStoredCart(isPlus);
    const rest = withoutUnits(cart, ordered);
    if (isCurrent) dispatch(Object.keys(rest).length > 0 ? setCart(rest) : resetCart());
    storeCart(rest, isPlus);
  };

/** Call it when the customer is shown the result, which is then never asked for again. */
export const settleUnsettledPayment =
  (isAccepted = true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const payment = await AppStorage.getUnsettledPayment();
    if (payment && isAccepted) {
      dispatch(checkoutOrderRecovered(payment.completedOrder));
      await dispatch(removeOrderedUnits(payment));
    }
    await AppStorage.clearUnsettledPayment();
  };
