import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { TabBar } from './TabBar';

const orders = { key: 'OrdersStack-1', name: 'OrdersStack' };
const navigator = {
  state: { index: 0, routes: [orders] },
  descriptors: { [orders.key]: { options: { tabBarLabel: 'Orders' } } },
  insets: { bottom: 0 },
} as never as Parameters<typeof TabBar>[0];

test.each([
  [0, 0, 'Orders', 'Orders'],
  [2, 0, 'Orders, 2 recent', '2Orders'],
  [2, 1, 'Orders, 2 recent', '2Orders'],
  [2, 2, 'Orders, cancelled', 'Orders'],
])('of %i orders %i are cancelled: the tab says "%s"', async (active, cancelled, label, text) => {
  await renderWithApp(
    <TabBar
      {...navigator}
      isAuthenticated
      unreadMessage={0}
      numOfItems={0}
      activeOrdersCount={active}
      activeCanceledOrderCount={cancelled}
    />,
  );
  expect(screen.getByRole('tab', { name: label }).textContent).toBe(text);
});
