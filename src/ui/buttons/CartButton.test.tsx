import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { CartButton } from './CartButton';

test.each([
  [undefined, null],
  [0, null],
  ['0', null],
  ['many', null],
  ['07', '07'],
  [128, '128'],
])('a cart of %j shows the quantity %j', async (quantity, shown) => {
  await renderWithApp(<CartButton quantity={quantity} />);
  expect(screen.queryByTestId('shopping-cart-icon-quantity')?.textContent ?? null).toBe(shown);
});
