import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { RawIntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { currentIntl } from '@/i18n/currentIntl';
import { CartButton } from './CartButton';

test.each([
  [undefined, null],
  [0, null],
  ['0', null],
  ['many', null],
  ['07', '07'],
  [128, '128'],
])('a cart of %j shows the quantity %j', (quantity, shown) => {
  const store = configureStore({ reducer: () => ({ hub: {} }) });
  render(<CartButton quantity={quantity} />, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <RawIntlProvider value={currentIntl}>{children}</RawIntlProvider>
      </Provider>
    ),
  });
  expect(screen.queryByTestId('shopping-cart-icon-quantity')?.textContent ?? null).toBe(shown);
});
