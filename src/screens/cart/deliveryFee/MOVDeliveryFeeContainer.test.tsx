/*
 * Renders the delivery-fee block inside a prepared app state and checks what a shopper and a
 * screen reader get from it. The show helper turns two comma-separated lists and a subtotal into
 * hub and cart state, with a base fee of 9. One table covers the message, the fill of each bar and
 * the marked fee; the other covers the inputs for which nothing is rendered.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { MOVDeliveryFeeContainer } from './MOVDeliveryFeeContainer';

const on = { isEnabled: true };

/** The subtotal is given as the server's total of a cart with a voucher. */
const show = (movDeliveryIntervals: string, aboveMOVIntervals: string, cartTotal: number) =>
  renderWithApp(<MOVDeliveryFeeContainer />, {
    state: {
      hub: {
        hubCurrencyCode: 'MXN',
        deliveryConfiguration: { value: 9, movDeliveryIntervals, aboveMOVIntervals },
      },
      cart: { cartTotal, voucher: 'TOVU10', version: 1 },
      session: {
        isLoggedIn: true,
        featureFlags: { showMovDeliveryIntervals: on, enableT1toCart: on },
      },
    },
  });

// The base fee of 9 comes first, so "50,100" with "5,0" makes three tiers costing 9, 5 and 0. At a
// subtotal of 70 the first bar is full, the second stands at (70 - 50) / (100 - 50) = 40 % and the
// third is empty. With "50" and "0" there is a single bar: 20 / 50 = 40 %.
test.each([
  ['50,100', '5,0', 30, 'Add $20.00 and pay delivery fee of $5.00', [60, 0, 0], '$9.00'],
  ['50,100', '5,0', 70, 'Add $30.00 and pay delivery fee of $0.00', [100, 40, 0], '$5.00'],
  ['50,100', '5,0', 120, 'You get free delivery on this purchase!', [100, 100, 100], 'Free'],
  ['50,100', '5,2', 120, 'You reached the minimum delivery fee amount!', [100, 100, 100], '$2.00'],
  ['50', '0', 20, 'Win free delivery on orders over $50.00Add + $30.00', [40], undefined],
  ['50', '0', 50, 'Wohoo! You just won free delivery', [100], undefined],
])('thresholds %s, fees %s, subtotal %d', async (limits, fees, subtotal, text, fills, current) => {
  const { container } = await show(limits, fees, subtotal);
  expect(container.textContent).toContain(text);
  const bars = screen.getAllByRole('progressbar', { hidden: true });
  expect(bars.map((bar) => Number(bar.getAttribute('aria-valuenow')))).toEqual(fills);
  // The one that fills is the only one that screen readers find.
  const progress = fills.find((fill) => fill < 100) ?? 100;
  // Without the hidden option getByRole skips aria-hidden bars and throws if more than one is
  // left, so this also proves that the others are hidden.
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(String(progress));
  // In free-delivery mode there is no marker icon, and the optional chain then ends in undefined,
  // as the last two rows of the table expect.
  expect(screen.queryByTestId('current-active-index-icon')?.parentElement?.textContent).toBe(
    current,
  );
});

// A row for each reason to stay empty: a flat-fee threshold, no reduced fee, and a subtotal of
// zero.
test.each([
  ['1', '0', 30],
  ['50', '', 30],
  ['50', '0', 0],
])('thresholds "%s", fees "%s" and subtotal %d show nothing', async (limits, fees, subtotal) => {
  const { container } = await show(limits, fees, subtotal);
  expect(container.textContent).toBe('');
});
