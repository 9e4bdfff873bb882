import { act } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { selectCart, selectCartProducts, selectCartTotalQuantity } from '@/cart/cartSelectors';
import { addToCart, clearCart, setCart } from '@/cart/cartSlice';
import { switchCartToNewAssortmentCartListenerPromise } from '@/cart/sync/cartSwap';
import { storeCart } from '@/cart/sync/storedCart';
import { selectCartVoucher } from '@/cart/vouchers/cartVoucherSelectors';
import { updateVoucher } from '@/cart/vouchers/nextVoucher';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { setProductDynamicFields } from '@/catalog/productsSlice';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { selectHubId } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment } from '@/state/hub/hubSlice';
import type { RootState } from '@/state/rootState';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { openCart } from '@/testing/openCheckout';
import { findPurchase } from '../choices/findPurchase';
import { confirmedPaymentOf } from '../confirmation/confirmedPayment';
import { processOrder } from '../confirmation/processingActions';
import { addPromoCode } from '../order/promoCodeActions';
import { choose, clearCheckoutState } from '../state/checkoutActions';
import { CheckoutStatuses, type UnsettledPayment } from '../state/checkoutRecords';
import { selectCheckoutOrderId, selectCheckoutValidationErrors } from '../state/checkoutSelectors';
import type { PaymentProgress } from './paymentResults';
import { findPendingOrder, settlePayment } from './settlePayment';
import { followUnsettledPayments, reactionTo } from './unsettledPayment';

afterEach(() => {
  vi.useRealTimers();
  clearRecordedCalls();
  localStorage.clear();
});

const orderEvents = () =>
  recordedCalls('analytics').filter(({ operation }) => operation.startsWith('trackOrderCompleted'));

/** Pays a cart of four units by PIX; the given operations are answered with errors. */
async function pay(errors: Record<string, number>, customer = 'Ana', promoCode?: string) {
  const shop = await openCart({ customer });
  const { store } = shop;
  const fail = (operation: string, count = 1) =>
    shop.control('add-fault', { kind: 'graphql-error', operation, count });
  await shop.createOrder();
  const orderId = selectCheckoutOrderId(store.getState()) ?? '';
  const status = CheckoutStatuses.PROCESSING_ORDER;
  if (promoCode) await store.dispatch(addPromoCode({ promoCode, status }));
  for (const [operation, count] of Object.entries(errors)) fail(operation, count);
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  const payment = { isOver: false };
  const confirmed = confirmedPaymentOf(store.getState());
  void store.dispatch(processOrder({ status, payment: confirmed })).then(() => {
    payment.isOver = true;
  });
  while (!payment.isOver) await act(() => vi.advanceTimersByTimeAsync(100));
  vi.useRealTimers();
  shop.control('clear-faults');

  const cartSize = () => selectCartTotalQuantity(store.getState());
  const acceptLate = () => {
    const late = { method: 'Visa', provider: 'adyen', staysPending: true };
    Object.assign(shop.world.orders.get(orderId) ?? {}, { payment: late });
  };
  /** Puts one unit of another product into the cart, in place of all that was ordered. */
  const replaceCart = () => {
    const ordered = selectCart(store.getState());
    const offers = shop.world.offers.get(selectHubId(store.getState()))?.values() ?? [];
    const other = [...offers].find(
      ({ sku, quantity, product }) => quantity > 0 && !ordered[sku] && !product.alcohol,
    );
    store.dispatch(clearCart());
    store.dispatch(addToCart({ sku: other?.sku ?? '', location: {} }));
  };
  /** Orders the cart although the payment is pending, and resolves to the new order's ID. */
  const orderAnyway = async () => {
    acceptLate();
    const { result } = shop.hook;
    act(() => result.current.createOrder(selectCartProducts(store.getState()), true, true));
    await vi.waitFor(() => expect(selectCheckoutOrderId(store.getState())).not.toBe(orderId));
    return selectCheckoutOrderId(store.getState()) ?? '';
  };
  const orderAgain = () => shop.createOrder();
  return { ...shop, fail, orderId, cartSize, acceptLate, replaceCart, orderAnyway, orderAgain };
}
type Shop = Awaited<ReturnType<typeof pay>>;

const confirmedNow = (state: RootState) => ({
  status: CheckoutStatuses.PROCESSING_ORDER,
  payment: confirmedPaymentOf(state),
});

const POLLING_GIVES_UP = { PaymentStatus: 300 };

test('ordering again leads to the paid order, and only units added since stay in the cart', async () => {
  const shop = await pay(POLLING_GIVES_UP, 'Ana', 'TOVU10');
  const { store, products, orderId, orderAgain, variablesOf } = shop;
  const sku = products[0]?.sku ?? '';
  store.dispatch(addToCart({ sku, location: {} }));

  expect(await orderAgain()).toMatchObject({ screen: 'OrderScreen', orderId });
  expect(variablesOf('addOrder')).toHaveLength(1);
  expect(selectCart(store.getState())).toEqual({ [sku]: [{}] });
  expect(selectCartVoucher(store.getState())).toBeUndefined();
  expect(await AppStorage.getCartEntries(false)).toEqual({ [sku]: [{}] });
  expect(await orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
});

test('a payment that succeeds late leaves nothing in the cart after a look at the other assortment', async () => {
  const { store, products, orderId, cartSize } = await pay(POLLING_GIVES_UP);
  storeCart({ 'plus-only': [{}] }, true);
  const sku = products[0]?.sku ?? '';
  for (const assortmentType of [AssortmentType.Plus, AssortmentType.Core]) {
    store.dispatch(updateCurrentAssortment({ assortmentType }));
    await vi.waitFor(() =>
      expect(Boolean(selectCart(store.getState())[sku])).toBe(assortmentType === 'CORE'),
    );
  }
  await store.dispatch(settlePayment(orderId, 'paid'));
  expect(cartSize()).toBe(0);
});

test('no order is created while the server says nothing about the payment', async () => {
  const { fail, orderId, orderAgain, cartSize } = await pay(POLLING_GIVES_UP);
  fail('*', 2);
  expect(await orderAgain()).toMatchObject({ message: expect.any(String) });
  expect(cartSize()).toBe(4);
  expect(await orderAgain()).toMatchObject({ screen: 'OrderScreen', orderId });
});

test('a pending payment stops every new order, and empties the cart once it succeeds', async () => {
  const { control, orderId, orderAgain, acceptLate, cartSize, variablesOf } =
    await pay(POLLING_GIVES_UP);
  acceptLate();
  expect(await orderAgain()).toEqual({ screen: 'PendingPayment', orderId });
  expect(await orderAgain()).toEqual({ screen: 'PendingPayment', orderId });
  expect([cartSize(), orderEvents()]).toEqual([4, []]);

  control('move-order', { orderId });
  expect(await orderAgain()).toMatchObject({ screen: 'OrderScreen', orderId });
  expect(cartSize()).toBe(0);
  expect(variablesOf('addOrder')).toHaveLength(1);
});

test('an order in progress stops a new one although the status of its payment always fails', async () => {
  const { fail, orderId, orderAgain } = await pay(POLLING_GIVES_UP);
  fail('PaymentStatus', 9);
  expect(await orderAgain()).toEqual({ screen: 'PendingPayment', orderId });
});

test('a paid order does not make the payment of the other assortment forgotten', async () => {
  const { store, orderId } = await pay(POLLING_GIVES_UP);
  const payments = await AppStorage.getUnsettledPayments();
  const earlier = { orderId: 'in-plus', isPlus: true, requestedAt: 1 };
  const inPlus = payments.map((payment) => ({ ...payment, ...earlier }));
  await AppStorage.setUnsettledPayments([...inPlus, ...payments]);
  await store.dispatch(settlePayment(orderId, 'paid'));
  expect(await AppStorage.getUnsettledPayments()).toMatchObject([{ orderId: 'in-plus' }]);
});

test('a pending payment is forgotten once its units have been ordered again', async () => {
  const { store, control, products, orderId, orderAgain, orderAnyway, cartSize } =
    await pay(POLLING_GIVES_UP);
  await orderAnyway();
  await store.dispatch(processOrder(confirmedNow(store.getState())));
  await vi.waitFor(() => expect(cartSize()).toBe(0));

  store.dispatch(addToCart({ sku: products[0]?.sku ?? '', location: {} }));
  expect(await orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
  control('move-order', { orderId });
  expect(await followUnsettledPayments()).toBeUndefined();
  expect(cartSize()).toBe(1);
});

test.each<[string, (store: Shop['store']) => unknown]>([
  ['an unchanged cart', () => {}],
  // The first order has bought the last units.
  ['a cart that has been corrected since', (store) => store.dispatch(setCart({}))],
])(
  'with %s, an order that is paid after all is shown in place of paying the next one',
  async (_case, change) => {
    const { store, world, control, orderId, orderAnyway, cartSize } = await pay(POLLING_GIVES_UP);
    const nextOrderId = await orderAnyway();
    control('move-order', { orderId });
    change(store);
    const result = await store.dispatch(processOrder(confirmedNow(store.getState()))).unwrap();
    expect(result).toMatchObject({ paramsToBePassed: { orderId } });
    await vi.waitFor(() => expect(cartSize()).toBe(0));
    expect(world.orders.get(nextOrderId)?.payment).toBeUndefined();
  },
);

test('an order that is paid after all does not stand in for one of other products', async () => {
  const shop = await pay(POLLING_GIVES_UP);
  const { store, control, orderId, orderAnyway, cartSize } = shop;
  shop.replaceCart();
  const awaitedId = await orderAnyway();
  control('move-order', { orderId });
  expect(await followUnsettledPayments(() => ({ isInFront: true, awaitedId }))).toBeUndefined();
  const result = await store.dispatch(processOrder(confirmedNow(store.getState()))).unwrap();
  expect(result).toMatchObject({ paramsToBePassed: { orderId: awaitedId } });
  await vi.waitFor(() => expect(cartSize()).toBe(0));
  expect(await followUnsettledPayments()).toMatchObject({ orderId, progress: 'paid' });
});

test('an order that was refused, and is paid after all, is shown before it is paid again', async () => {
  const shop = await pay({ initiateTovuPayment: 1 });
  const { store, control, orderId } = shop;
  expect(await shop.orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
  shop.acceptLate();
  control('move-order', { orderId });
  const awaitedId = selectCheckoutOrderId(store.getState());
  const news = await followUnsettledPayments(() => ({ isInFront: true, awaitedId }));
  expect(news).toMatchObject({ orderId, progress: 'paid' });
  const result = await store.dispatch(processOrder(confirmedNow(store.getState()))).unwrap();
  expect(result).toMatchObject({ paramsToBePassed: { orderId } });
});

test('a refused payment that is pending after all is told before the next one, once', async () => {
  const { store, world, orderId, orderAgain, acceptLate } = await pay({ initiateTovuPayment: 1 });
  expect(await orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
  acceptLate();
  const nextOrderId = selectCheckoutOrderId(store.getState()) ?? '';
  await store.dispatch(processOrder(confirmedNow(store.getState())));
  expect(selectCheckoutValidationErrors(store.getState())).toEqual(['PAYMENT_PENDING']);
  expect(world.orders.get(nextOrderId)?.payment).toBeUndefined();
  expect(await findPendingOrder()).toBe(orderId);
  const result = await store.dispatch(processOrder(confirmedNow(store.getState()))).unwrap();
  expect(result).toMatchObject({ paramsToBePassed: { orderId: nextOrderId } });
});

test('the pending order is found although a later one was refused', async () => {
  const { store, fail, orderId, orderAnyway } = await pay(POLLING_GIVES_UP);
  await orderAnyway();
  fail('initiateTovuPayment');
  await store.dispatch(processOrder(confirmedNow(store.getState())));
  expect(await findPendingOrder()).toBe(orderId);
});

test('a payment that succeeds late takes nothing from the next purchase', async () => {
  const shop = await pay(POLLING_GIVES_UP);
  const { store, orderId, cartSize } = shop;
  shop.replaceCart();
  await shop.orderAnyway();
  const choices = { tip: { tipAmount: '5' } };
  store.dispatch(choose(choices));
  await store.dispatch(settlePayment(orderId, 'paid'));
  expect(cartSize()).toBe(1);
  expect((await findPurchase(store.getState())).choices).toEqual(choices);
});

test('a payment that stays pending for hours is asked for less often, until its result is shown', async () => {
  const { control, orderId, acceptLate, variablesOf } = await pay(POLLING_GIVES_UP);
  acceptLate();
  const polls = () => variablesOf('PaymentStatus').length;
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  const news = followUnsettledPayments();
  await vi.advanceTimersByTimeAsync(10 * 60_000);
  const before = polls();
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  expect((polls() - before) / 60).toBeCloseTo(3, 0);
  control('move-order', { orderId });
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await news).toMatchObject({ orderId, progress: 'paid' });
});

test.each([
  ['the same products need not be told', false],
  ['other products are told at home', true],
])('of an order that was never paid, customers who order %s', async (_which, isOther) => {
  const { store, control, orderId, replaceCart, orderAgain } = await pay(POLLING_GIVES_UP);
  if (isOther) replaceCart();
  control('advance-clock', { minutes: 11 });
  expect(await orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
  expect(orderEvents()).toEqual([]);
  const awaitedId = selectCheckoutOrderId(store.getState());
  expect(await followUnsettledPayments(() => ({ isInFront: true, awaitedId }))).toBeUndefined();
  expect((await followUnsettledPayments())?.orderId).toBe(isOther ? orderId : undefined);
});

test('a visit to the page of an older order leaves the failure of this one to be told', async () => {
  const { control, orderId } = await pay(POLLING_GIVES_UP);
  control('advance-clock', { minutes: 11 });
  const look = () => ({ isInFront: true, awaitedId: 'older' });
  expect(await followUnsettledPayments(look)).toBeUndefined();
  expect(await followUnsettledPayments()).toMatchObject({ orderId, progress: 'failed' });
});

test('an unpaid PIX code returns only what has not been ordered again since', async () => {
  const { store, products, control, createOrder, orderId, cartSize } = await pay({});
  await vi.waitFor(() => expect(cartSize()).toBe(0));
  const sku = products[0]?.sku ?? '';
  store.dispatch(addToCart({ sku, location: {}, quantity: 2 }));
  await createOrder();
  await store.dispatch(processOrder(confirmedNow(store.getState())));
  await vi.waitFor(() => expect(cartSize()).toBe(0));
  await store.dispatch(settlePayment(selectCheckoutOrderId(store.getState()) ?? '', 'paid'));
  control('advance-clock', { minutes: 11 });
  expect(await followUnsettledPayments()).toMatchObject({ orderId, progress: 'failed' });
  await store.dispatch(settlePayment(orderId, 'failed'));
  expect(Object.keys(selectCart(store.getState()))).toEqual([products[1]?.sku]);
});

test('a voucher that was used is gone, also if its cart has come along to SuperTovu', async () => {
  const { store, orderId } = await pay(POLLING_GIVES_UP, 'Ana', 'TOVU10');
  await AppStorage.setCartEntries({}, true);
  act(() => void store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus })));
  await switchCartToNewAssortmentCartListenerPromise;
  store.dispatch(addToCart({ sku: 'tea', location: {} }));
  expect(selectCartVoucher(store.getState())).toBe('TOVU10');
  await store.dispatch(settlePayment(orderId, 'paid'));
  expect(selectCart(store.getState())).toEqual({ tea: [{}] });
  expect(selectCartVoucher(store.getState())).toBeUndefined();
});

test('an order whose PIX code expires gives its units and voucher back to the cart', async () => {
  const { store, products, control, orderId, cartSize } = await pay({}, 'Ana', 'TOVU10');
  await vi.waitFor(() => expect(cartSize()).toBe(0));
  store.dispatch(addToCart({ sku: products[0]?.sku ?? '', location: {} }));
  expect(await followUnsettledPayments()).toBeUndefined();
  control('advance-clock', { minutes: 11 });
  expect(await followUnsettledPayments()).toMatchObject({ orderId, progress: 'failed' });
  // The order's own screen may notice it as well.
  const settle = () => store.dispatch(settlePayment(orderId, 'failed'));
  await Promise.all([settle(), settle()]);
  expect(cartSize()).toBe(5);
  await vi.waitFor(() => expect(selectCartVoucher(store.getState())).toBe('TOVU10'));
  expect(await followUnsettledPayments()).toBeUndefined();
});

test.each([
  ['TOVU10', undefined],
  ['FRETE', 'FRETE'],
])('with TOVU10 used, of %s in the other cart is left: %s', async (voucher, left) => {
  const { store, orderId } = await pay(POLLING_GIVES_UP, 'Ana', 'TOVU10');
  await AppStorage.setCartEntries({ soap: [{}] }, true);
  store.dispatch(updateVoucher({ type: 'unpaid', voucher, isPlus: true }));
  await store.dispatch(settlePayment(orderId, 'paid'));
  expect((await AppStorage.getLeftVoucher(true))?.voucher).toBe(left);
});

test('the voucher of a PIX code that expires during a visit to SuperTovu waits in its cart', async () => {
  const { store, control, orderId, cartSize } = await pay({}, 'Ana', 'TOVU10');
  await vi.waitFor(() => expect(cartSize()).toBe(0));
  const switchTo = (assortmentType: AssortmentType) =>
    act(() => void store.dispatch(updateCurrentAssortment({ assortmentType })));
  switchTo(AssortmentType.Plus);
  control('advance-clock', { minutes: 11 });
  await store.dispatch(settlePayment(orderId, 'failed'));
  expect(selectCartVoucher(store.getState())).toBeUndefined();
  switchTo(AssortmentType.Core);
  await vi.waitFor(() => expect(selectCartVoucher(store.getState())).toBe('TOVU10'));
});

test.each<
  [UnsettledPayment['stage'], PaymentProgress, string | undefined, ReturnType<typeof reactionTo>]
>([
  [undefined, 'pending', undefined, 'ask later'],
  [undefined, 'waiting', undefined, 'show'],
  [undefined, 'paid', 'next', 'show'],
  [undefined, 'failed', 'this', 'show'],
  [undefined, 'failed', 'next', 'settle'],
  // The bank may have accepted it all the same.
  ['refused', 'none', 'this', 'ask later'],
  ['refused', 'paid', undefined, 'show'],
  ['refused', 'failed', undefined, 'settle'],
  ['placed', 'none', undefined, 'settle'],
  ['placed', 'waiting', undefined, 'ask later'],
  ['placed', 'paid', undefined, 'settle'],
  ['placed', 'failed', undefined, 'show'],
])(
  'a payment that is %s and turns out %s, awaited %s: %s',
  (stage, progress, awaitedId, reaction) => {
    expect(reactionTo({ orderId: 'this', stage }, progress, awaitedId)).toBe(reaction);
  },
);

test('a recovered order is reported once, with what it was when it was paid', async () => {
  const { store, products, orderId, orderAgain } = await pay(POLLING_GIVES_UP, 'Bruno');
  store.dispatch(clearCheckoutState());
  store.dispatch(addToCart({ sku: products[0]?.sku ?? '', location: {} }));
  await orderAgain();
  await orderAgain();
  const [first, completed, ...others] = orderEvents();
  expect(first).toMatchObject({ operation: 'trackOrderCompletedFirstTime' });
  expect(completed?.args[0]).toMatchObject({ orderId, 'Payment Method': 'PIX' });
  expect(completed?.args[1]).toHaveLength(4);
  expect(others).toEqual([]);
});

test('an order recovered before the prices have loaded is reported once they have', async () => {
  const { store, orderId } = await pay(POLLING_GIVES_UP);
  const prices = selectProductDynamicFields(store.getState());
  store.dispatch(setProductDynamicFields({}));
  await store.dispatch(settlePayment(orderId, 'paid'));
  expect(orderEvents()).toEqual([]);
  store.dispatch(setProductDynamicFields(prices));
  await vi.waitFor(() => expect(orderEvents()).toHaveLength(1));
});

test.each([
  ['the payment never started', { initiateTovuPayment: 1 }, false],
  ['the server does not know the order', POLLING_GIVES_UP, true],
])('a new order is created when %s', async (_case, errors, isForgotten) => {
  const { world, orderId, orderAgain, cartSize } = await pay(errors);
  if (isForgotten) {
    world.orders.delete(orderId);
    const payments = await AppStorage.getUnsettledPayments();
    await AppStorage.setUnsettledPayments(payments.map((own) => ({ ...own, requestedAt: 0 })));
  }
  expect(await orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
  expect(cartSize()).toBe(4);
});

test('a payment that an earlier version of the app has stored is found too', async () => {
  const { store, orderId, orderAgain, cartSize } = await pay(POLLING_GIVES_UP);
  const userId = selectUserId(store.getState()) ?? '';
  const [stored] = await AppStorage.getUnsettledPayments();
  localStorage.setItem(`unsettledPayment:${userId}`, '{"orderId":"unreadable"}');
  const key = `unsettledPayment:${userId.slice(0, 7)}`;
  localStorage.setItem(key, JSON.stringify({ ...stored, stage: 'seen', unitsLeft: {} }));
  expect(await findPendingOrder()).toBe(orderId);
  expect(await orderAgain()).toMatchObject({ screen: 'OrderScreen', orderId });
  await vi.waitFor(() => expect(cartSize()).toBe(0));
  await vi.waitFor(() => expect(localStorage.getItem(key)).toBeNull());
});

test('a payment with a result leaves the next cart alone', async () => {
  const { store, products, orderAgain, cartSize } = await pay({});
  store.dispatch(addToCart({ sku: products[0]?.sku ?? '', location: {} }));
  expect(await orderAgain()).toMatchObject({ screen: 'NativeCheckout' });
  expect(cartSize()).toBe(1);
});
