import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { clearProductsState } from '@/catalog/productsSlice';
import { selectOrder } from '@/orders/rating/orderRatingSelectors';
import { setOrder } from '@/orders/rating/orderRatingSlice';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { getCurrentRouteName, navigationRef } from '@/platform/navigation/navigationRef';
import { logOutUser } from '@/session/logOutUser';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { selectUserId } from '@/state/user/userSelectors';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { WITHOUT_REMINDERS } from '../../../e2e/shop.ts';
import { placeOrder } from '../../../server/testing/orders.ts';
import { AppNavigation } from './AppNavigation';

const TITLE = 'Rate your last order';
const NOT_SAVED = "We couldn't save your rating";
const THANKS = 'Thank you for your feedback!';

afterEach(() => {
  vi.useRealTimers();
  clearRecordedCalls();
});

async function shopOfAna() {
  const shop = await openShop({ customer: 'Ana' });
  const { store, world, variablesOf } = shop;
  for (const [key, count] of Object.entries(WITHOUT_REMINDERS))
    localStorage.setItem(key, String(count));
  // An open permission prompt would take the back button.
  localStorage.setItem('phone.permission.location', '"granted"');
  vi.useFakeTimers({
    shouldAdvanceTime: true,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  const deliver = () =>
    Object.assign(placeOrder(world, selectUserId(store.getState()) ?? ''), { stage: 'fulfilled' });
  const start = async () => {
    await renderWithApp(<AppNavigation onReady={() => {}} />, { store, hasStack: false });
    await waitFor(() => expect(getCurrentRouteName()).toBe('HomeScreen'));
  };
  const countPolls = () => variablesOf('OrderHistories').filter(({ first }) => first === 1).length;
  return { ...shop, deliver, start, countPolls };
}

async function openPrompt() {
  const shop = await shopOfAna();
  const order = shop.deliver();
  await renderWithApp(<AppNavigation onReady={() => {}} />, { store: shop.store, hasStack: false });
  await screen.findByTestId('rating-star-1');
  return { ...shop, order };
}

const pressText = async (text: string) => fireEvent.click(await screen.findByText(text));
const giveStars = async (count: number) =>
  fireEvent.click(await screen.findByTestId(`rating-star-${count}`));
const closeSheet = async () => {
  fireEvent.keyUp(window, { key: 'Escape' });
  await wait(1100);
  await waitFor(() => expect(getCurrentRouteName()).not.toBe('OrderRatingScreen'));
};
const tracked = () =>
  recordedCalls('analytics').flatMap(({ operation }) =>
    operation.startsWith('trackOrder') ? operation : [],
  );

test('a delivery is noticed within a minute, and asked about only once', async () => {
  const { start, deliver, countPolls, store, intercept, variablesOf } = await shopOfAna();
  await start();
  await wait(1100);
  expect(screen.queryByText(TITLE)).toBeNull();

  const { id: orderId } = deliver();
  await wait(60_100);
  await screen.findByText(TITLE);
  // The dismissal is lost, so the next poll still says "Unrated".
  intercept('rateOrder', () => Response.json({ errors: [{ message: 'Lost' }] }));
  await closeSheet();
  await wait(60_100);
  expect(variablesOf('rateOrder')).toEqual([{ orderRating: { orderId, status: 'Dismissed' } }]);
  expect(screen.queryByText(NOT_SAVED)).toBeNull();
  expect(getCurrentRouteName()).toBe('HomeScreen');
  expect(selectOrder(store.getState())).toBeUndefined();

  act(() => void store.dispatch(setIsLoggedIn(false)));
  await wait(120_100);
  expect(countPolls()).toBe(3);
});

test('with its flag off the prompt sends no request', async () => {
  const { start, deliver, countPolls, store } = await shopOfAna();
  store.dispatch(updateFeatureFlags({ orderRating: { isEnabled: false } }));
  deliver();
  await start();
  await wait(60_100);
  expect(countPolls()).toBe(0);
});

test.each([
  ['assortment sheet', 'TovuPlusSelectionModal'],
  ['question about notifications', 'PushNotificationRequestModal'],
  ['checkout', 'NativeCheckoutScreen'],
] as const)('the prompt waits until the %s has closed', async (_name, route) => {
  const { start, deliver, store } = await shopOfAna();
  await start();
  await wait(1100);
  act(() => navigationRef.navigate(route));
  deliver();
  await wait(60_100);
  await waitFor(() => expect(selectOrder(store.getState())).toBeDefined());
  await wait(1100);
  expect(getCurrentRouteName()).toBe(route);
  act(() => navigationRef.goBack());
  await screen.findByText(TITLE);
});

test('only the last stars are sent, also after closing, and five ask for a store review', async () => {
  const { order, variablesOf } = await openPrompt();
  // In one tick, so that a busy machine cannot put the pause between them.
  for (const stars of [2, 5]) fireEvent.click(screen.getByTestId(`rating-star-${stars}`));
  fireEvent.click(screen.getByText('Submit'));
  await screen.findByText(THANKS);
  await waitFor(() => expect(recordedCalls('storeReview')).toHaveLength(1));
  expect(variablesOf('rateOrder')).toEqual([
    { orderRating: { orderId: order.id, rating: 5, status: 'Rated' } },
  ]);
  expect(tracked()).toEqual(['trackOrderRatingViewed', 'trackOrderRatingSubmitted']);
  expect(order.supportRequests).toBeUndefined();
  await pressText('Not now');
});

test.each([
  ['fails', { errors: [{ message: 'Down' }] }],
  ['is refused', { data: { submitSupport: { status: 'Failure', error: 'No' } } }],
])('a report that %s stays on the sheet, to be sent again', async (_name, response) => {
  const { order, intercept } = await openPrompt();
  const restore = intercept('SubmitSupport', () => Response.json(response));
  await giveStars(2);
  fireEvent.click(screen.getByLabelText(/^Problem with delivery/));
  await pressText('Order late');
  await pressText('Submit');
  await screen.findByText('Something went wrong, please try again.');
  expect(tracked()).not.toContain('trackOrderSupportSubmitted');

  restore();
  await wait(1100);
  const submit = screen.getByText('Submit').closest('button') as HTMLElement;
  fireEvent.click(submit);
  fireEvent.click(submit);
  await screen.findByText(THANKS);
  expect(order.supportRequests).toMatchObject([
    { deliveryIssues: { issues: [{ type: 'Rider was late' }] } },
  ]);
  expect(tracked()).toContain('trackOrderSupportSubmitted');
  await pressText('Done');
  await waitFor(() => expect(getCurrentRouteName()).toBe('HomeScreen'));
});

test.each([
  ['fail', { errors: [{ message: 'Down' }] }],
  ['are refused', { data: { rateOrder: { status: 'Failure', error: 'No' } } }],
])('stars that %s after the thanks say so, and can be sent again', async (_name, response) => {
  const { order, intercept } = await openPrompt();
  const restore = intercept('rateOrder', () => Response.json(response));
  await giveStars(5);
  await pressText('Submit');
  await wait(1100);
  await screen.findByText(NOT_SAVED);
  expect(recordedCalls('storeReview')).toEqual([]);

  restore();
  await pressText('Try Again');
  await waitFor(() => expect(recordedCalls('storeReview')).toHaveLength(1));
  expect(order.rating).toEqual({ status: 'Rated', rating: 5 });
  await pressText('Not now');
});

test('stars that fail after newer ones were given raise no alert', async () => {
  const { order, intercept } = await openPrompt();
  const first = Promise.withResolvers<Response>();
  const restore = intercept('rateOrder', () => first.promise);
  await giveStars(2);
  await wait(1100);
  restore();
  await giveStars(4);
  first.resolve(Response.json({ errors: [{ message: 'Down' }] }));
  await wait(1100);
  await waitFor(() => expect(order.rating).toMatchObject({ rating: 4 }));
  expect(screen.queryByText(NOT_SAVED)).toBeNull();
});

test.each([
  ['are saved', undefined],
  ['fail', { errors: [{ message: 'Down' }] }],
])('nobody hears that stars %s once the customer has signed out', async (_name, failure) => {
  const { intercept } = await openPrompt();
  const signedOut = Promise.withResolvers<void>();
  intercept('rateOrder', async (_operation, forward) => {
    const response = failure ? Response.json(failure) : await forward();
    await signedOut.promise;
    return response;
  });
  await giveStars(5);
  await wait(1100);
  await act(async () => logOutUser());
  signedOut.resolve();
  await wait(1100);
  expect(getCurrentRouteName()).toBe('HomeScreen');
  expect(screen.queryByText(NOT_SAVED)).toBeNull();
  expect(recordedCalls('storeReview')).toEqual([]);
});

test('a report accepted after its sheet was closed leaves the next sheet alone', async () => {
  const { store, order, intercept } = await openPrompt();
  const closed = Promise.withResolvers<void>();
  intercept('SubmitSupport', async (_operation, forward) => {
    const response = await forward();
    await closed.promise;
    return response;
  });
  const rated = selectOrder(store.getState()) as HistoricalOrder;
  await giveStars(2);
  await pressText('Submit');
  await waitFor(() => expect(order.supportRequests).toHaveLength(1));
  await closeSheet();

  act(() => void store.dispatch(setOrder({ ...rated, orderId: 'another' })));
  await giveStars(3);
  closed.resolve();
  await wait(600);
  expect(getCurrentRouteName()).toBe('OrderRatingScreen');
  expect(store.getState().orderRating).toMatchObject({ order: { orderId: 'another' }, rating: 3 });
  await closeSheet();
  await pressText('Not now');
});

async function openPastOrder(tab: 'HomeStack' | 'OrdersStack', index: number) {
  const params = { screen: 'AllOrdersScreen', initial: false } as const;
  act(() => navigationRef.navigate('BottomTabNavigator', { screen: tab, params }));
  await screen.findByText('Completed');
  fireEvent.click(screen.getAllByTestId('order-preview-card').at(index) as HTMLElement);
  await screen.findByText('Order details');
}

test.each(['HomeStack', 'OrdersStack'] as const)(
  'a past order in the tab %s gets its stars back',
  async (tab) => {
    const { start } = await shopOfAna();
    await start();
    // The oldest is unrated, so home opens the flow for it as well.
    await openPastOrder(tab, -1);
    const { key } = navigationRef.getCurrentRoute() ?? {};
    await pressText('Rate your order');
    await giveStars(4);
    await wait(1100);
    await closeSheet();
    await screen.findByText('Order Rating');
    screen.getByLabelText('4 stars');
    expect(navigationRef.getCurrentRoute()?.key).toBe(key);
  },
);

test.each([
  ['open', false],
  ['closed', true],
])('stars given up with the sheet %s leave the past order unrated', async (_name, closesFirst) => {
  const { start, intercept } = await shopOfAna();
  await start();
  await openPastOrder('OrdersStack', -1);
  const response = Promise.withResolvers<Response>();
  intercept('rateOrder', () => response.promise);
  await pressText('Rate your order');
  await giveStars(4);
  await wait(1100);
  if (closesFirst) await closeSheet();
  response.resolve(Response.json({ errors: [{ message: 'Down' }] }));
  await pressText('Not now');
  await wait(1100);
  if (!closesFirst) await closeSheet();
  await screen.findByText('Rate your order');
  expect(screen.queryByText('Order Rating')).toBeNull();
});

test('a past order goes into the cart with a notice of new prices, and closes at sign-out', async () => {
  const { start, store, world } = await shopOfAna();
  const oldest = [...world.orders.values()][0];
  for (const [sku, offer] of oldest?.prices ?? []) oldest?.prices.set(sku, { ...offer, amount: 1 });
  await start();
  await openPastOrder('OrdersStack', -1);
  screen.getByText('Panetone de Frutas Cristalizadas');

  screen.getByText('Not available');
  await pressText('Add All to Cart');
  await screen.findByText(/price has changed since that order/);
  // Three products are still sold.
  expect(selectCartTotalQuantityWithGifts(store.getState())).toBe(3);

  // The catalogue of another hub is still loading.
  act(() => void store.dispatch(clearProductsState()));
  const addAll = screen.getByRole('button', { name: 'Add All to Cart' });
  expect(addAll.getAttribute('aria-disabled')).toBe('true');
  expect(screen.queryByText('Not available')).toBeNull();

  act(() => void store.dispatch(setIsLoggedIn(false)));
  await waitFor(() => expect(getCurrentRouteName()).toBe('UserScreen'));
});
