import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { doubleTap, tap } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { CheckoutPaymentFailedScreen } from '../checkoutPaymentFailed/CheckoutPaymentFailedScreen';
import { OrderPaymentFailedScreen } from '../orderPaymentFailed/OrderPaymentFailedScreen';

it.each([
  ['Try Again', 'CartScreen', 'Refused by the bank', /^Refused by the bank/],
  ['Close', 'CartScreen', '', /^Uh-oh!/],
  ['Continue Shopping', 'BottomTabNavigator', undefined, /^Uh-oh!/],
])(
  'shows the hub’s advice at checkout, and "%s" leads to %s',
  async (button, route, message, shown) => {
    const { store } = await openShop();
    const { navigations } = await renderWithApp(<CheckoutPaymentFailedScreen />, {
      store,
      params: { message },
    });
    await screen.findByText(shown);
    await screen.findByText('Nada foi cobrado.');
    await doubleTap(button);
    expect(navigations.map(({ name }) => name)).toEqual([route]);
  },
);

it('leads from the order to the cart, and offers nothing else there', async () => {
  const { navigations } = await renderWithApp(<OrderPaymentFailedScreen />);
  expect(screen.queryByText('Continue Shopping')).toBeNull();
  await tap('Try Again');
  expect(navigations).toEqual([{ name: 'CartScreen' }]);
});
