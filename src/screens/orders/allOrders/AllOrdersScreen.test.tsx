import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { selectActiveOrdersCount } from '@/orders/active/activeOrdersSelectors';
import { loadActiveOrders } from '@/orders/active/loadActiveOrders';
import { useActiveOrders } from '@/orders/active/useActiveOrders';
import { fetchCountriesList } from '@/session/localeActions';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { selectUserId } from '@/state/user/userSelectors';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { placeOrder } from '../../../../server/testing/orders.ts';
import { DAY_MS } from '../../../../server/world/clock.ts';
import { AllOrdersScreen } from './AllOrdersScreen';

const EMPTY = "It doesn't look like you've ordered with us recently";

/** In the app, home polls the active orders. */
function OrdersTab() {
  useActiveOrders();
  return <AllOrdersScreen />;
}

const cards = () => screen.getAllByTestId('order-preview-card');

test('completed orders are listed newest first, with their refunds, products and points', async () => {
  const { store } = await openShop({ customer: 'Ana' });
  const { navigations } = await renderWithApp(<OrdersTab />, { store });
  expect(screen.queryByText(EMPTY)).toBeNull();
  await screen.findByText('Completed');

  const summaries = cards().map((card) => {
    const { queryByText, queryAllByTestId, queryByTestId } = within(card);
    return [
      queryByText(/Refund/)?.textContent,
      queryAllByTestId('order-preview-thumbnail').length,
      Boolean(queryByTestId('order-preview-earned-points')),
    ];
  });
  expect(summaries).toEqual([
    [undefined, 3, true],
    ['Refund in Progress', 3, true],
    ['Fully Refunded', 2, false],
    ['Partially Refunded', 3, true],
    [undefined, 4, true],
    [undefined, 4, true],
  ]);
  screen.getByText('+2');

  fireEvent.click(screen.getByRole('button', { name: /^Cancelled/ }));
  expect(navigations).toMatchObject([
    { name: 'PastOrderScreen', params: { historicalOrder: { status: 'Cancelled' } } },
  ]);

  act(() => void store.dispatch(setIsLoggedIn(false)));
  screen.getByText(EMPTY);
  expect(navigations.at(-1)).toMatchObject({
    name: 'BottomTabNavigator',
    params: { screen: 'User' },
  });
});

test('an order that was placed on another phone is there when the tab is opened', async () => {
  const { store, world } = await openShop({ customer: 'Ana' });
  placeOrder(world, selectUserId(store.getState()) ?? '');
  await renderWithApp(<AllOrdersScreen />, { store });
  await screen.findByText('Order placed');
});

test('a customer without orders is not shown a skeleton each time they are asked for', async () => {
  const { store, intercept } = await openShop({ customer: 'Davi' });
  await renderWithApp(<AllOrdersScreen />, { store });
  await screen.findByText(EMPTY);
  const response = Promise.withResolvers<Response>();
  intercept('activeOrders', () => response.promise);
  act(() => void store.dispatch(loadActiveOrders()));
  screen.getByText(EMPTY);
  response.resolve(Response.json({ data: { getUserActiveOrders: [] } }));
});

test('active orders have their sections, and open by their full identifier', async () => {
  const { store, world } = await openShop({ customer: 'Ana' });
  const userId = selectUserId(store.getState()) ?? '';
  const unpaid = placeOrder(world, userId, 'PIX');
  const begin = new Date().setHours(12) + DAY_MS;
  placeOrder(world, userId).slot = { id: 'slot', begin, end: begin };
  store.dispatch(updateFeatureFlags({ orderHistory: { isEnabled: false } }));
  const { navigations } = await renderWithApp(<OrdersTab />, { store });

  await screen.findByText(/^Tomorrow • /);
  fireEvent.click(await screen.findByText(`Order #${unpaid.id.slice(-7)}`));
  screen.getByText('Payment Pending');
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual([
    'Orders',
    'In progress',
    'Scheduled',
  ]);
  await waitFor(() =>
    expect(navigations).toEqual([
      { name: 'OrderScreen', params: { orderId: unpaid.id, fromScreen: 'AllOrdersScreen' } },
    ]),
  );
});

test('orders from Brazil are shown in reais to a customer who is in Mexico', async () => {
  const { store, world } = await openShop({ customer: 'Ana', city: 'Mexico City' });
  placeOrder(world, selectUserId(store.getState()) ?? '');
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText('Completed');
  // Not known before the countries are.
  expect(screen.queryByText(/\$\d/)).toBeNull();
  await act(() => store.dispatch(fetchCountriesList()));
  await waitFor(() => expect(screen.getAllByText(/^(.* )?R\$\s\d+,\d\d$/)).toHaveLength(7));
  expect(cards()).toHaveLength(7);
});

test('a guest is led to the products', async () => {
  const { store, variablesOf } = await openShop();
  const { navigations } = await renderWithApp(<OrdersTab />, { store });
  fireEvent.click(await screen.findByRole('button', { name: 'Discover products' }));
  expect(navigations).toMatchObject([{ params: { screen: 'Explore' } }]);
  expect(variablesOf('OrderHistories')).toEqual([]);
});

test('a delivered order stands in one of the two lists at every moment', async () => {
  const { store, world, control, intercept } = await openShop({ customer: 'Ana' });
  // `Date` stays real, so that the order moves only when it is told to.
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const order = placeOrder(world, selectUserId(store.getState()) ?? '');
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText('In progress');
  await screen.findByText('Completed');
  const past = cards().length - 1;

  // The history gets the order later than the list loses it.
  const catchUp = intercept('OrderHistories', async (_operation, forward) => {
    const { data } = await (await forward()).json();
    const orderHistories = data.orderHistories.filter(
      ({ orderId }: { orderId: string }) => orderId !== order.id,
    );
    return Response.json({ data: { orderHistories } });
  });
  for (let stage = 0; stage < 5; stage += 1) control('move-order', { orderId: order.id });
  await act(() => store.dispatch(loadActiveOrders()));
  await screen.findByText('Order delivered');
  expect(selectActiveOrdersCount(store.getState())).toBe(0);
  const nextPoll = () => wait(20_500);
  await nextPoll();
  screen.getByText('In progress');
  expect(cards()).toHaveLength(past + 1);

  catchUp();
  await nextPoll();
  await waitFor(() => expect(screen.queryByText('In progress')).toBeNull());
  expect(cards()).toHaveLength(past + 1);
});

test('a delivered order that the history never lists does not stay in progress', async () => {
  const { store, world, control, intercept } = await openShop({ customer: 'Ana' });
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const order = placeOrder(world, selectUserId(store.getState()) ?? '');
  intercept('OrderHistories', () => Response.json({ data: { orderHistories: [] } }));
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText('In progress');
  for (let stage = 0; stage < 5; stage += 1) control('move-order', { orderId: order.id });
  await act(() => store.dispatch(loadActiveOrders()));
  await screen.findByText('Order delivered');
  await wait(5 * 60_000);
  expect(screen.queryByText('In progress')).toBeNull();
});

test('an order in progress shows without the history, which can be tried again', async () => {
  const { store, world, control } = await openShop({ customer: 'Ana' });
  placeOrder(world, selectUserId(store.getState()) ?? '');
  control('add-fault', { kind: 'graphql-error', operation: 'OrderHistories' });
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText('Order placed');
  await screen.findByText("We couldn't load your past orders");
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByText('Completed');
});

test('a history that fails to load says so, and can be tried again', async () => {
  const { store, control } = await openShop({ customer: 'Ana' });
  control('add-fault', { kind: 'graphql-error', operation: 'OrderHistories' });
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText("We couldn't load your orders");
  expect(screen.queryByText(EMPTY)).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByText('Completed');
});
