import { act, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { logOutUser } from '@/session/logOutUser';
import { selectUserId } from '@/state/user/userSelectors';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { openSession } from '../../../server/testing/customers.ts';
import { placeOrder } from '../../../server/testing/orders.ts';
import { ClickToPayFlowStatus } from './activeOrderRecords';
import {
  selectActiveCanceledOrderCount,
  selectActiveOrder,
  selectActiveOrdersCount,
  selectActiveOrdersList,
  selectActiveOrdersLoading,
  selectIsWaitingClickToPayPaymentConfirmation,
} from './activeOrdersSelectors';
import { setClickToPayFlowStatus } from './activeOrdersSlice';
import { fetchActiveOrderDetails } from './fetchActiveOrderDetails';
import { fetchActiveOrderStatus } from './fetchActiveOrderStatus';
import { loadActiveOrders } from './loadActiveOrders';
import { useActiveOrders } from './useActiveOrders';

afterEach(() => void vi.useRealTimers());

async function shopWithOrder() {
  const shop = await openShop({ customer: 'Ana' });
  // `Date` stays real, so that skipping to the next poll does not move the order on the server.
  vi.useFakeTimers({
    shouldAdvanceTime: true,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  const order = placeOrder(shop.world, openSession(shop.world, 'Ana').person.id);
  const entry = () => selectActiveOrder(shop.store.getState(), order.id);
  const watch = async () => {
    await renderHookWithApp(useActiveOrders, { store: shop.store });
    await waitFor(() => expect(entry()?.fetchStatus).toBe('full'));
  };
  return { ...shop, order, entry, watch };
}

test('an order from another phone is there when the customer returns to the app', async () => {
  const { store, world } = await openShop({ customer: 'Ana' });
  await renderHookWithApp(useActiveOrders, { store });
  await waitFor(() => expect(selectActiveOrdersLoading(store.getState())).toBe(false));
  placeOrder(world, selectUserId(store.getState()) ?? '');
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  await waitFor(() => expect(selectActiveOrdersCount(store.getState())).toBe(1));
});

const fail = () => Response.json({ errors: [{ message: 'Unavailable' }] });
const nextPoll = () => act(() => vi.advanceTimersByTimeAsync(20_500));

test('an order is followed with its details until it ends, and then the polling stops', async () => {
  const { store, order, entry, watch, control, variablesOf } = await shopWithOrder();
  await watch();
  expect(entry()?.order).toMatchObject({
    orderStatus: 'Placed',
    orderId: order.id.slice(-12),
    orderIdLong: order.id,
    orderTotal: { totalPrice: expect.stringMatching(/^R\$\s\d+,\d\d$/) },
    estimatedArrivalTime: expect.stringMatching(/^\d?\d:\d\d/),
    products: [{ sku: order.units[0]?.sku }],
  });

  control('move-order', { orderId: order.id });
  control('break-order', { orderId: order.id });
  await nextPoll();
  await waitFor(() => expect(selectActiveCanceledOrderCount(store.getState())).toBe(1));

  control('advance-clock', { minutes: 2 });
  await nextPoll();
  await waitFor(() => expect(selectActiveOrdersCount(store.getState())).toBe(0));
  const requests = variablesOf('activeOrders').length;
  await nextPoll();
  expect(variablesOf('activeOrders')).toHaveLength(requests);
});

test('a poll that fails or brings nothing new keeps the details and the Click to Pay status', async () => {
  const { store, order, entry, watch, intercept, variablesOf } = await shopWithOrder();
  await watch();
  const payload = ClickToPayFlowStatus.WAITING_PAYMENT_CONFIRMATION;
  act(() => void store.dispatch(setClickToPayFlowStatus({ orderId: order.id, payload })));
  const before = entry();
  const requests = variablesOf('activeOrders').length;

  const recover = intercept('activeOrders', fail);
  await nextPoll();
  recover();
  await nextPoll();
  expect(variablesOf('activeOrders')).toHaveLength(requests + 2);
  expect(entry()).toBe(before);
  expect(selectIsWaitingClickToPayPaymentConfirmation(store.getState(), order.id)).toBe(true);
});

test('another estimate of the arrival does not end the wait for a Click to Pay confirmation', async () => {
  const { store, order, entry, watch, intercept } = await shopWithOrder();
  await watch();
  const payload = ClickToPayFlowStatus.WAITING_PAYMENT_CONFIRMATION;
  act(() => void store.dispatch(setClickToPayFlowStatus({ orderId: order.id, payload })));
  intercept('activeOrders', async (_operation, forward) => {
    const { data } = await (await forward()).json();
    const [row] = data.getUserActiveOrders;
    const estimatedArrivalTime = new Date(Date.parse(row.estimatedArrivalTime) + 600_000);
    const getUserActiveOrders = [{ ...row, estimatedArrivalTime }];
    return Response.json({ data: { getUserActiveOrders } });
  });
  const { estimatedArrivalTime } = entry()?.order ?? {};
  await nextPoll();
  await waitFor(() => expect(entry()?.order?.estimatedArrivalTime).not.toBe(estimatedArrivalTime));
  expect(selectIsWaitingClickToPayPaymentConfirmation(store.getState(), order.id)).toBe(true);
});

test('an order that moves on keeps its details until newer ones arrive', async () => {
  const { store, order, watch, control, intercept } = await shopWithOrder();
  order.slot = { id: 'slot', begin: Date.now() + 3_600_000, end: Date.now() + 7_200_000 };
  await watch();
  intercept('orderDetails', fail);
  control('move-order', { orderId: order.id });
  control('break-order', { orderId: order.id });
  await nextPoll();
  await waitFor(() => expect(selectActiveCanceledOrderCount(store.getState())).toBe(1));
  expect(selectActiveOrdersList(store.getState())).toMatchObject({
    instantOrders: [],
    scheduledOrders: [{ orderId: order.id.slice(-12) }],
  });
});

const emptyList = () => Response.json({ data: { getUserActiveOrders: [] } });

test('one list without the order is doubted, and a second one is believed', async () => {
  const { store, watch, intercept } = await shopWithOrder();
  await watch();
  const count = () => selectActiveOrdersCount(store.getState());
  for (const lists of [1, 2]) {
    const recover = intercept('activeOrders', emptyList);
    for (let list = 0; list < lists; list += 1) await nextPoll();
    expect(count()).toBe(2 - lists);
    recover();
    await act(() => store.dispatch(loadActiveOrders()));
    expect(count()).toBe(1);
  }
});

test('a list that is slower than the order does not set it back', async () => {
  const { store, order, entry, watch, control, intercept } = await shopWithOrder();
  await watch();
  const late = Promise.withResolvers<void>();
  intercept('activeOrders', async (_operation, forward) => {
    const response = await forward();
    await late.promise;
    return response;
  });
  const list = store.dispatch(loadActiveOrders());
  await act(() => vi.advanceTimersByTimeAsync(100));
  for (const state of ['Preparing Order', 'In Delivery']) {
    control('move-order', { orderId: order.id });
    await act(() => store.dispatch(fetchActiveOrderStatus({ orderId: order.id })));
    expect(entry()?.order?.orderStatus).toBe(state);
  }
  late.resolve();
  await act(() => list);
  expect(entry()?.order?.orderStatus).toBe('In Delivery');
});

test('a status that is slower than the list does not set the order back', async () => {
  const { store, order, entry, watch, control, intercept } = await shopWithOrder();
  await watch();
  const late = Promise.withResolvers<void>();
  intercept('orderStatus', async (_operation, forward) => {
    const response = await forward();
    await late.promise;
    return response;
  });
  const status = store.dispatch(fetchActiveOrderStatus({ orderId: order.id }));
  await act(() => vi.advanceTimersByTimeAsync(100));
  for (let stage = 0; stage < 2; stage += 1) control('move-order', { orderId: order.id });
  await act(() => store.dispatch(loadActiveOrders()));
  const states: unknown[] = [];
  store.subscribe(() => states.push(entry()?.order?.orderStatus));
  late.resolve();
  await act(() => status);
  expect(new Set(states)).toEqual(new Set(['In Delivery']));
});

test('a picked order stays picked in a list that cannot tell', async () => {
  const { store, order, entry, watch, control } = await shopWithOrder();
  await watch();
  control('move-order', { orderId: order.id });
  await act(() => store.dispatch(fetchActiveOrderStatus({ orderId: order.id })));
  await nextPoll();
  expect(entry()?.order?.orderStatus).toBe('Preparing Order');
});

test('when the first requests fail, a poll finds the order', async () => {
  const { store, entry, intercept } = await shopWithOrder();
  const recover = intercept('activeOrders', fail);
  await renderHookWithApp(useActiveOrders, { store });
  await waitFor(() => expect(selectActiveOrdersLoading(store.getState())).toBe(false));
  recover();
  expect(entry()).toBeUndefined();
  await nextPoll();
  await waitFor(() => expect(entry()?.fetchStatus).toBe('full'));
});

test.each([
  ['the list', 'activeOrders', () => loadActiveOrders()],
  ['the details', 'orderDetails', (orderId: string) => fetchActiveOrderDetails({ orderId })],
])('the next customer sees nothing of %s that a former one asked for', async (_, name, ask) => {
  const { store, world, order, watch, intercept } = await shopWithOrder();
  await watch();
  const signedOut = Promise.withResolvers<void>();
  intercept(name, async (_operation, forward) => {
    const response = await forward();
    await signedOut.promise;
    return response;
  });
  const lateResponse = store.dispatch(ask(order.id) as ReturnType<typeof loadActiveOrders>);
  await act(() => vi.advanceTimersByTimeAsync(100));
  await act(async () => logOutUser());
  signedOut.resolve();
  await lateResponse;

  const counts = new Set<number>();
  store.subscribe(() => counts.add(selectActiveOrdersCount(store.getState())));
  await act(() => signIn(world, store, 'Bruno'));
  await nextPoll();
  expect(selectUserId(store.getState())).toBeTruthy();
  expect([...counts]).toEqual([0]);
});

test('details asked for before the list create the entry, and a failure keeps them', async () => {
  const { store, order, entry, intercept } = await shopWithOrder();
  order.slot = { id: 'slot', begin: Date.now() + 3_600_000, end: Date.now() + 7_200_000 };
  const request = store.dispatch(fetchActiveOrderDetails({ orderId: order.id }));
  expect(entry()).toEqual({ fetchStatus: 'fetching more' });
  expect(selectActiveOrdersCount(store.getState())).toBe(0);
  await request;

  intercept('orderDetails', fail);
  await store.dispatch(fetchActiveOrderDetails({ orderId: order.id }));
  expect(entry()?.fetchStatus).toBe('fetching more failed');
  expect(selectActiveOrdersList(store.getState())).toMatchObject({
    instantOrders: [],
    scheduledOrders: [{ orderIdLong: order.id }],
  });
});

test('an order that ended on its own screen before it was ever listed does not stay', async () => {
  const { store, world, watch, control } = await shopWithOrder();
  await watch();
  const { id: orderId } = placeOrder(world, openSession(world, 'Ana').person.id, 'PIX');
  await act(() => store.dispatch(fetchActiveOrderDetails({ orderId })));
  expect(selectActiveOrdersCount(store.getState())).toBe(2);

  control('break-order', { orderId });
  await nextPoll();
  await waitFor(() => expect(selectActiveOrdersCount(store.getState())).toBe(1));
});

test('an old order is not in progress when a link opens its page', async () => {
  const { store, order, entry, control } = await shopWithOrder();
  for (let stage = 0; stage < 4; stage += 1) control('move-order', { orderId: order.id });
  await act(() => store.dispatch(fetchActiveOrderStatus({ orderId: order.id })));
  expect(entry()?.order?.orderStatus).toBe('Delivered');
  expect(selectActiveOrdersCount(store.getState())).toBe(0);
});
