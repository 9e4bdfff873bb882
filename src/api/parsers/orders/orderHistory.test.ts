/*
 * Checks which entries of an order history are kept, how unit prices and totals are worked out,
 * and how the orders are sorted. A valid order serves as the base, and each test changes just the
 * fields in question. Warnings are part of the contract: a skipped order must name its reason.
 */
import { expect, test, vi } from 'vitest';
import { LOG } from '@/state/log/logger';
import type { OrderHistoriesQuery } from '../../operations.generated';
import { parseAndValidateHistoricalOrders, sortOrderHistoryInPlace } from './orderHistory';

/**
 * Valid as it stands: a total quantity of 0 and an empty product list are accepted, since only
 * null is refused.
 */
const order = (fields: object) => ({
  orderId: 'a1',
  createdDateTime: '2024-05-31T10:00:00Z',
  status: 'Fulfilled',
  totalQuantity: 0,
  products: [],
  rating: { status: 'Unrated', rating: null },
  ...fields,
});

/**
 * The base order names no country, so it is shown in USD.
 */
const parse = (...orderHistories: unknown[]) =>
  parseAndValidateHistoricalOrders({ orderHistories } as OrderHistoriesQuery, (country) =>
    country === 'Brasil' ? 'BRL' : 'USD',
  );

// A row spoils a single field, so the reason shows which check stopped the order.
test.each([
  [null, 'undefined order'],
  [order({ orderId: '' }), 'order without orderId'],
  [order({ createdDateTime: null }), 'order without createdDateTime'],
  [order({ status: 'Pending' }), 'order with invalid OrderState Pending'],
  [order({ totalQuantity: null }), 'order without totalQuantity'],
  [order({ products: null }), 'order without products'],
  [order({ rating: null }), 'order without rating status'],
])('leaves out an entry that cannot be shown, and says why: %j', (entry, reason) => {
  const warn = vi.spyOn(LOG, 'warn').mockReturnValue();
  // The valid order next to the spoilt one must survive, and without a warning of its own.
  expect(parse(entry, order({}))).toHaveLength(1);
  expect(warn.mock.calls).toEqual([
    [`parseAndValidateHistoricalOrders received ${reason}. Skipping this order`],
  ]);
});

test('an invalid product is dropped without dropping its order, and prices are per unit', () => {
  vi.spyOn(LOG, 'warn').mockReturnValue();
  // A costs 10 for 4 units, hence 2.5, and its delivered quantity of 0 is kept. For B the server's
  // 4.5 wins over 10 / 2 = 5. Lines with a quantity of 0 stay in the order.
  const [parsed] = parse(
    order({
      refundStatus: 'REFUNDED',
      totalAmount: 12.5,
      products: [
        null,
        { sku: '', quantity: 1, lineItemPrice: 1 },
        { sku: 'A', quantity: 4, lineItemPrice: 10, deliveredQuantity: 0 },
        { sku: 'B', quantity: 2, lineItemPrice: 10, unitPrice: 4.5 },
        { sku: 'C', quantity: 0, lineItemPrice: 0 },
        { sku: 'D', quantity: 0, lineItemPrice: 3 },
        { sku: 'E', quantity: 1, lineItemPrice: 'n/a' },
      ],
    }),
  );
  // The discount is not in the input: a missing amount is shown as zero.
  expect(parsed).toMatchObject({
    refundStatus: 'REFUNDED',
    orderTotal: { totalPrice: '$12.50', totalDiscount: '$0.00' },
  });
  expect(parsed?.products.map((line) => [line.sku, line.deliveredQuantity, line.unitPrice]))
    // A quantity of 0 gives no unit price.
    .toEqual([
      ['A', 0, 2.5],
      ['B', 2, 4.5],
      ['C', 0, 0],
      ['D', 0, 0],
      ['E', 1, undefined],
    ]);
});

test('an order has the currency of its country, and shows no amount that is no number', () => {
  const [parsed] = parse(order({ country: 'Brasil', totalAmount: 46.85, tipAmount: 'n/a' }));
  expect(parsed?.orderTotal).toMatchObject({
    totalPrice: 'R$\u00a046,85',
    riderTip: undefined,
  });
});

test('the newest order comes first, whatever its time zone', () => {
  // 12:00 at +02:00 is 10:00 UTC, so it is older than 11:00 UTC although its text compares as
  // later.
  const orders = parse(
    order({ orderId: 'older', createdDateTime: '2024-05-31T12:00:00+02:00' }),
    order({ orderId: 'newer', createdDateTime: '2024-05-31T11:00:00Z' }),
  );
  expect(sortOrderHistoryInPlace(orders).map(({ orderId }) => orderId)).toEqual(['newer', 'older']);
});
