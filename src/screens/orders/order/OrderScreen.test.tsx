import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { initializeCartSession } from '@/cart/cartActions';
import { completedOrderOf } from '@/checkout/listeners/checkoutEventAttributes';
import { ClickToPayFlowStatus } from '@/orders/active/activeOrderRecords';
import {
  selectActiveOrder,
  selectIsWaitingClickToPayPaymentConfirmation,
} from '@/orders/active/activeOrdersSelectors';
import { setActiveOrdersMap, setClickToPayFlowStatus } from '@/orders/active/activeOrdersSlice';
import { fetchActiveOrderDetails } from '@/orders/active/fetchActiveOrderDetails';
import { loadActiveOrders } from '@/orders/active/loadActiveOrders';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { endSession } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { press } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { tracked } from '@/testing/tracked';
import { wait } from '@/testing/wait';
import { placeOrder } from '../../../../server/testing/orders.ts';
import { DAY_MS, MINUTE_MS } from '../../../../server/world/clock.ts';
import { OrderScreen } from './OrderScreen';

const phone = vi.hoisted(() => ({ isIos: false }));
vi.mock('@/platform/constants', async (original) => ({
  ...(await original<object>()),
  get IS_IOS() {
    return phone.isIos;
  },
}));

afterEach(() => {
  vi.useRealTimers();
  clearRecordedCalls();
  phone.isIos = false;
});

async function shopWithOrder(waitsFor?: 'PIX' | 'clicktopay') {
  const shop = await openShop({ customer: 'Ana' });
  const { store, world, control } = shop;
  // `Date` stays real, so that skipping to the next poll does not move the order on the server.
  vi.useFakeTimers({
    shouldAdvanceTime: true,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  const { id: orderId } = placeOrder(world, selectUserId(store.getState()) ?? '', waitsFor);

  async function open(fromScreen = 'AllOrdersScreen') {
    const app = await renderWithApp(<OrderScreen />, { store, params: { orderId, fromScreen } });
    // Long enough for the retries of a request that fails.
    for (let second = 0; second < 15 && !screen.queryByText('Order details'); second += 1)
      await wait(1100);
    await screen.findByText('Order details');
    return { ...app, opened: () => app.navigations.map(({ name }) => name) };
  }
  const move = (stages = 1) => {
    for (let stage = 0; stage < stages; stage += 1) control('move-order', { orderId });
  };
  const reportClickToPaySuccess = () => {
    const payload = ClickToPayFlowStatus.WAITING_PAYMENT_CONFIRMATION;
    return act(async () => store.dispatch(setClickToPayFlowStatus({ orderId, payload })));
  };
  const isWaiting = () => selectIsWaitingClickToPayPaymentConfirmation(store.getState(), orderId);
  return { ...shop, orderId, open, move, isWaiting, reportClickToPaySuccess };
}

const showApp = (state: string) => {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
  document.dispatchEvent(new Event('visibilitychange'));
};
const pressHardwareBack = () => fireEvent.keyUp(window, { key: 'Escape' });

test('a paid order is followed to the door, and polling ends with the screen', async () => {
  const { open, move, orderId, store, variablesOf } = await shopWithOrder();
  const { openRoutes, unmount } = await open();
  screen.getByText('Order placed');
  screen.getByText(/^Estimated delivery time: \d?\d:\d\d/);
  screen.getByText(`Order #${orderId.slice(-12)}`);
  expect(screen.queryByText(/You earned/)).toBeNull();

  move(4);
  await wait(20_100);
  await screen.findByText('Order delivered');
  screen.getByText(/You earned/);
  expect(screen.queryByText(/Estimated/)).toBeNull();
  expect(tracked('trackCurrentOrderScreenViewed')).toEqual([
    expect.objectContaining({ Status: 'Placed', 'Order ID': orderId, 'Payment Method': 'Visa' }),
  ]);

  // Home's poll drops an order that has ended.
  act(() => void store.dispatch(setActiveOrdersMap({ activeOrdersList: [] })));
  screen.getByText('Rua Oscar Freire, 900');

  await press('Back');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
  unmount();
  const countPolls = () => variablesOf('orderStatus').length + variablesOf('PaymentStatus').length;
  const polls = countPolls();
  await wait(60_100);
  expect(countPolls()).toBe(polls);
});

test('an order that is still loading says so, and can be left', async () => {
  const { store, orderId, intercept } = await shopWithOrder();
  intercept('orderDetails', () => new Promise(() => {}));
  intercept('orderStatus', () => new Promise(() => {}));
  const { openRoutes } = await renderWithApp(<OrderScreen />, { store, params: { orderId } });
  screen.getByRole('progressbar', { name: 'Loading' });
  await press('Back');
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
});

test('an order keeps its details while newer ones load, and when they fail', async () => {
  const { open, world, orderId, store, intercept } = await shopWithOrder();
  const begin = Date.now() + DAY_MS;
  Object.assign(world.orders.get(orderId) ?? {}, { slot: { id: 'slot', begin, end: begin } });
  await open();
  const isScheduled = () =>
    Boolean(screen.queryByText('Order Scheduled')) && !screen.queryByText(/^Estimated/);
  expect(isScheduled()).toBe(true);

  const response = Promise.withResolvers<Response>();
  intercept('orderDetails', () => response.promise);
  act(() => void store.dispatch(fetchActiveOrderDetails({ orderId })));
  expect(isScheduled()).toBe(true);
  response.resolve(Response.json({ errors: [{ message: 'Down' }] }));
  await waitFor(() =>
    expect(selectActiveOrder(store.getState(), orderId)?.fetchStatus).toBe('fetching more failed'),
  );
  expect(isScheduled()).toBe(true);
});

test('an order whose first details fail does not read as an instant one', async () => {
  const { open, intercept } = await shopWithOrder();
  const recover = intercept('orderDetails', () => Response.json({ errors: [{ message: 'Down' }] }));
  await open();
  await screen.findByText('Processing');
  expect(screen.queryByText(/^Estimated/)).toBeNull();
  recover();
  await wait(20_100);
  await screen.findByText('Order placed');
  screen.getByText(/^Estimated/);
});

test('an order leads home and to the sign-in when its session ends', async () => {
  const { open, store } = await shopWithOrder();
  const { opened } = await open();
  act(() => void store.dispatch(endSession()));
  expect(opened()).toEqual(['BottomTabNavigator', 'AuthStack']);
});

test('an order paid at delivery asks for the card until it is delivered', async () => {
  const { open, move, world, orderId } = await shopWithOrder();
  Object.assign(world.orders.get(orderId)?.payment ?? {}, { isAtDoor: true });
  await open();
  screen.getByText(/^This order needs to be paid for at delivery/);
  move(3);
  await wait(20_100);
  await screen.findByText('Order delivered');
  expect(screen.queryByText(/paid for at delivery/)).toBeNull();
});

test('without a network the screen says "Processing", and the next poll brings the state', async () => {
  const { open, interceptAll } = await shopWithOrder();
  const reconnect = interceptAll();
  await open();
  screen.getByText('Processing');
  expect(screen.queryByText('Rua Oscar Freire, 900')).toBeNull();
  reconnect();
  await wait(20_100);
  await screen.findByText('Order placed');
  await screen.findByText('Rua Oscar Freire, 900');
});

test('an order that was on its way stays so without a connection, with a word about it', async () => {
  const { open, move, orderId, store, interceptAll } = await shopWithOrder();
  move(2);
  await act(() => store.dispatch(loadActiveOrders()));
  await waitFor(() =>
    expect(selectActiveOrder(store.getState(), orderId)?.fetchStatus).toBe('full'),
  );
  const reconnect = interceptAll();
  await open();
  screen.getByText('En route');
  screen.getByText(/^Estimated delivery time: \d?\d:\d\d/);
  await wait(10_100);
  screen.getByText(/^We couldn't refresh/);
  screen.getByText('En route');

  reconnect();
  await wait(20_100);
  await waitFor(() => expect(screen.queryByText(/^We couldn't refresh/)).toBeNull());

  interceptAll();
  await wait(20_100);
  await screen.findByText(/^We couldn't refresh/);
  await press('Close');
  await wait(20_100);
  expect(screen.queryByText(/^We couldn't refresh/)).toBeNull();
});

test.each([
  ['before', 0],
  ['after', 5],
])('a payment that the bank confirms %s the customer is back shows soon', async (_, seconds) => {
  const { open, control, orderId } = await shopWithOrder('PIX');
  await open('Checkout');
  const confirm = () => control('pay-pix', { code: `tovu-pix-${orderId}` });
  if (!seconds) confirm();
  screen.getByText('Payment Pending');
  act(() => showApp('hidden'));
  act(() => showApp('visible'));
  if (seconds) {
    await wait(seconds);
    screen.getByText('Payment Pending');
    confirm();
  }
  await wait(2100);
  screen.getByText('Order placed');
});

test.each([
  ['orderStatus', 'Payment Pending'],
  ['PaymentStatus', 'Pay via PIX'],
])(
  'a paid order whose %s is lost is right seconds later, not at the next poll',
  async (operation, outdated) => {
    const { open, control, orderId } = await shopWithOrder('PIX');
    await open('Checkout');
    control('pay-pix', { code: `tovu-pix-${orderId}` });
    control('add-fault', { kind: 'graphql-error', operation });
    await wait(20_100);
    screen.getByText(outdated);
    await wait(2100);
    await screen.findByText('Order placed');
    expect(screen.queryByText(outdated)).toBeNull();
  },
);

test('back closes the PIX view first, and a code paid at the bank confirms the order', async () => {
  const { open, control, orderId } = await shopWithOrder('PIX');
  const { opened } = await open('Checkout');
  screen.getByText('Complete payment via PIX to confirm your order');
  await press('Pay via PIX');
  screen.getByText('You still have 10 minutes to make the payment.');
  await wait(20_100);
  pressHardwareBack();
  expect(opened()).not.toContain('BottomTabNavigator');

  await press('Pay via PIX');
  control('pay-pix', { code: `tovu-pix-${orderId}` });
  await wait(20_100);
  await screen.findByText('Order placed');
  expect(screen.queryByText('Pay via PIX')).toBeNull();
  pressHardwareBack();
  expect(opened()).toContain('BottomTabNavigator');
});

test('a PIX code whose first request fails is there seconds later', async () => {
  const { open, control } = await shopWithOrder('PIX');
  control('add-fault', { kind: 'graphql-error', operation: 'PaymentStatus' });
  await open('Checkout');
  await screen.findByText('Payment Pending');
  expect(screen.queryByText('Pay via PIX')).toBeNull();
  await wait(2100);
  await wait(500);
  screen.getByText('Pay via PIX');
});

test('a payment that expires opens the failure sheet once, and not on a later visit', async () => {
  const { open, control } = await shopWithOrder('PIX');
  const first = await open();
  control('advance-clock', { minutes: 11 });
  await wait(20_100);
  await screen.findByText('Payment Failed');
  await wait(20_100);
  expect(first.opened()).toEqual(['OrderPaymentFailedScreen']);
  expect(first.navigations[0]?.params).toMatchObject({ isUnpaid: true });
  first.unmount();
  expect((await open()).opened()).toEqual([]);
});

test.each([
  [4, []],
  [5, ['OrderPaymentFailedScreen']],
])(
  'after %d minutes, a payment that never reached the server opens %j',
  async (minutes, sheets) => {
    const { open, orderId, store, world } = await shopWithOrder('PIX');
    Object.assign(world.orders.get(orderId) ?? {}, { payment: undefined, bill: undefined });
    const completedOrder = completedOrderOf(store.getState());
    const requestedAt = Date.now() - minutes * MINUTE_MS;
    const payment = { orderId, cart: {}, isPlus: false, completedOrder, requestedAt };
    await AppStorage.setUnsettledPayments([payment]);
    await store.dispatch(initializeCartSession());
    const { opened } = await open();
    screen.getByText('Payment Pending');
    await wait(20_100);
    await wait(20_100);
    expect(opened()).toEqual(sheets);
    // Or home would say it again.
    expect(await AppStorage.getUnsettledPayments()).toHaveLength(1 - sheets.length);
    // The server gives the order up in the end.
    Object.assign(world.orders.get(orderId) ?? {}, { stage: 'paymentFailed' });
    await wait(20_100);
    expect(opened()).toEqual(['OrderPaymentFailedScreen']);
  },
);

test('a payment that succeeds while the customer watches opens the order no second time', async () => {
  const { open, orderId, store } = await shopWithOrder();
  const completedOrder = completedOrderOf(store.getState());
  const payment = { orderId, cart: {}, isPlus: false, completedOrder, requestedAt: Date.now() };
  await AppStorage.setUnsettledPayments([payment]);
  await store.dispatch(initializeCartSession());
  const { opened } = await open();
  await waitFor(async () => expect(await AppStorage.getUnsettledPayments()).toEqual([]));
  expect(opened()).toEqual([]);
});

test.each([
  ['Checkout', 1],
  ['AllOrdersScreen', 0],
])('from %s Click to Pay opens by itself %d times, untracked', async (fromScreen, times) => {
  const { open, orderId } = await shopWithOrder('clicktopay');
  const { navigations } = await open(fromScreen);
  const sheets = () => navigations.filter(({ name }) => name === 'ClickToPayScreen');
  screen.getByText(/^You have until \d?\d:\d\d/);
  await wait(20_100);
  expect(sheets()).toHaveLength(times);

  await press('Pay via Click to Pay');
  expect(sheets()[times]?.params).toMatchObject({ orderId, adyenSession: { sessionId: orderId } });
  expect(tracked('trackClickToPay')).toHaveLength(1);
});

test('Click to Pay does not open over a screen that the customer has gone to meanwhile', async () => {
  const { store, orderId, intercept } = await shopWithOrder('clicktopay');
  const left = Promise.withResolvers<void>();
  intercept('PaymentStatus', async (_operation, forward) => {
    await left.promise;
    return forward();
  });
  const { navigations } = await renderWithApp(<OrderScreen />, {
    store,
    params: { orderId, fromScreen: 'Checkout' },
    screens: { Other: () => null },
  });
  const isOpened = () => navigations.some(({ name }) => name === 'ClickToPayScreen');
  act(() => navigationRef.navigate('Other' as never));
  left.resolve();
  await screen.findByText(/^You have until/);
  expect(isOpened()).toBe(false);
  act(() => navigationRef.goBack());
  await waitFor(() => expect(isOpened()).toBe(true));
});

test('a Click to Pay payment is polled every 2 s behind the loader until it is confirmed', async () => {
  const { open, move, isWaiting, variablesOf, reportClickToPaySuccess } =
    await shopWithOrder('clicktopay');
  await open();
  await reportClickToPaySuccess();
  await screen.findByText('Processing payment...');
  const countPolls = () => ['orderStatus', 'PaymentStatus'].map((name) => variablesOf(name).length);
  const [status = 0, payment = 0] = countPolls();
  for (let poll = 0; poll < 3; poll += 1) await wait(2100);
  expect(countPolls()[0]).toBeGreaterThanOrEqual(status + 2);
  expect(countPolls()[1]).toBeGreaterThanOrEqual(payment + 2);
  expect(isWaiting()).toBe(true);

  move();
  await wait(2100);
  await screen.findByText('Order placed');
  expect(isWaiting()).toBe(false);
  await wait(1100);
  const settled = countPolls();
  await wait(10_100);
  expect(countPolls()).toEqual(settled);
});

test('a confirmation that never comes frees the screen after two minutes', async () => {
  const { open, isWaiting, reportClickToPaySuccess } = await shopWithOrder('clicktopay');
  await open();
  await reportClickToPaySuccess();
  // In one step: `wait` would send and render each of the sixty polls.
  act(() => void vi.advanceTimersByTime(110_000));
  expect(isWaiting()).toBe(true);
  act(() => void vi.advanceTimersByTime(10_000));
  expect(isWaiting()).toBe(false);
});

test('a banner is tracked with its row and position', async () => {
  const { open } = await shopWithOrder();
  await open();
  fireEvent.click(await screen.findByRole('button', { name: /E a sobremesa/ }));
  await waitFor(() =>
    expect(tracked('trackCampaignClicked')).toEqual([
      expect.objectContaining({ rowNumber: 0, positionNumber: 1 }),
    ]),
  );
});

test('the survey card needs its flag, and its view is tracked once per visit', async () => {
  const { open, store } = await shopWithOrder('PIX');
  await open();
  await screen.findByText('Mais para você');
  expect(screen.queryByTestId('progressive-profiling-widget')).toBeNull();

  act(
    () =>
      void store.dispatch(
        updateFeatureFlags({ showProgressiveProfiling_PostOrder: { isEnabled: true } }),
      ),
  );
  await screen.findByTestId('progressive-profiling-widget');
  await wait(20_100);
  expect(tracked('trackProgressiveProfilingViewed')).toHaveLength(1);

  await press('Pay via PIX');
  expect(screen.queryByTestId('progressive-profiling-widget')).toBeNull();
  pressHardwareBack();
  await screen.findByTestId('progressive-profiling-widget');
  expect(tracked('trackProgressiveProfilingViewed')).toHaveLength(1);
});

test('only an iPhone asks for a review, after a delivery, and once per installation', async () => {
  const { open, move, variablesOf } = await shopWithOrder();
  const visit = async () => (await open()).unmount();
  await visit();
  expect(variablesOf('ShouldTriggerInAppReview')).toHaveLength(0);

  phone.isIos = true;
  await visit();
  expect(recordedCalls('storeReview')).toHaveLength(0);

  move(4);
  const { unmount } = await open();
  fireEvent.click(await screen.findByText('Not now'));
  unmount();
  await visit();
  expect(variablesOf('ShouldTriggerInAppReview')).toHaveLength(2);
  expect(recordedCalls('storeReview')).toHaveLength(1);
});
