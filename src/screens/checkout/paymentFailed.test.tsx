import { screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { doubleTap, press } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { CheckoutPaymentFailedScreen } from './checkoutPaymentFailed/CheckoutPaymentFailedScreen';
import { OrderPaymentFailedScreen } from './orderPaymentFailed/OrderPaymentFailedScreen';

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

it.each([
  ['Tovu', { isPlus: false }, /^Uh-oh!/],
  ['SuperTovu', { isPlus: true }, /in your SuperTovu cart\.$/],
  ['Tovu whose PIX code has expired', { isPlus: false, isUnpaid: true }, /in your Tovu cart\.$/],
  ['another phone whose PIX code has expired', { isUnpaid: true }, /we won't deliver it\.$/],
])(
  'leads from an order of %s to the cart, and offers nothing else',
  async (_order, params, message) => {
    const { navigations } = await renderWithApp(<OrderPaymentFailedScreen />, { params });
    await screen.findByText(message);
    expect(screen.queryAllByText(/there was an error/)).toHaveLength('isUnpaid' in params ? 0 : 1);
    expect(screen.queryByText('Continue Shopping')).toBeNull();
    await press('Try Again');
    expect(navigations).toEqual([{ name: 'CartScreen' }]);
  },
);

it.each([
  ['checkout', CheckoutPaymentFailedScreen],
  ['order', OrderPaymentFailedScreen],
])(
  'the sheet of the %s gives way to the cart, so that going back does not report the failure again',
  async (_from, FailedScreen) => {
    const screens = { CartScreen: () => null };
    const { openRoutes } = await renderWithApp(<FailedScreen />, { params: {}, screens });
    await press('Try Again');
    await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
  },
);
