// @vitest-environment node
import { expect, test } from 'vitest';
import { type OrderChoices, type OrderTotals, deliveryFeeAt, totalOrder } from './orderTotals.ts';

const fees = { value: 9.9, movDeliveryIntervals: '60,120', aboveMOVIntervals: '4.9,0' };

test.each([
  [59.99, 9.9],
  [60, 4.9],
  [119.99, 4.9],
  [120, 0],
])('an order of %d pays %d for its delivery', (subtotal, fee) => {
  expect(deliveryFeeAt(subtotal, fees)).toBe(fee);
});

const order = (choices: Partial<OrderChoices>): OrderChoices => ({
  cart: {
    originalCartPrice: 70,
    internalDiscountAmount: 0,
    bundleDiscountedSubtotal: 70,
    gifts: [],
  },
  voucherDiscount: 0,
  fees,
  usesDeliveryToken: false,
  tip: { amount: 0 },
  points: 0,
  walletCredit: 0,
  ...choices,
});

test.each<[string, Partial<OrderChoices>, Partial<OrderTotals>]>([
  ['the fee is added', {}, { total: 74.9, cashPayment: 74.9 }],
  ['a voucher may raise the fee', { voucherDiscount: 20 }, { deliveryFee: 9.9, total: 59.9 }],
  ['a token spares the fee', { usesDeliveryToken: true }, { fullDeliveryFee: 4.9, total: 70 }],
  ['a tip follows the products', { tip: { percent: 10 } }, { tip: 7, total: 81.9 }],
  ['points are worth a cent', { points: 1250 }, { pointsDiscount: 12.5, total: 62.4 }],
  [
    'points never pay the tip',
    { points: 99_999, tip: { amount: 5 } },
    { pointsUsed: 7490, total: 5 },
  ],
  [
    'the wallet pays a part of the same total',
    { walletCredit: 30 },
    { total: 74.9, walletPayment: 30, cashPayment: 44.9 },
  ],
  [
    'the wallet never pays too much',
    { walletCredit: 500 },
    { walletPayment: 74.9, cashPayment: 0 },
  ],
])('%s', (_name, choices, totals) => {
  expect(totalOrder(order(choices))).toMatchObject(totals);
});
