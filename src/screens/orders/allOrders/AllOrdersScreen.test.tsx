import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useActiveOrders } from '@/orders/active/useActiveOrders';
import { fetchCountriesList } from '@/session/localeActions';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { selectUserId } from '@/state/user/userSelectors';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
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
  await store.dispatch(fetchCountriesList());
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText('Completed');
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

test('a history that fails to load says so, and can be tried again', async () => {
  const { store, control } = await openShop({ customer: 'Ana' });
  control('add-fault', { kind: 'graphql-error', operation: 'OrderHistories' });
  await renderWithApp(<OrdersTab />, { store });
  await screen.findByText("We couldn't load your orders");
  expect(screen.queryByText(EMPTY)).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByText('Completed');
});
