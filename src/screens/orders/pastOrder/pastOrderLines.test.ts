import { expect, test } from 'vitest';
import type { ProductLookup } from '@/api/parsers/products/productRecords';
import { planReorder, toPastOrderLines } from './pastOrderLines';

const catalogueWith =
  (milk: object): ProductLookup =>
  (sku) =>
    (sku === 'milk'
      ? { sku, name: 'Milk', amount: 5, quantity: 3, ...milk }
      : undefined) as ReturnType<ProductLookup>;

const row = (sku: string, unitPrice = 5, deliveredQuantity = 1) => ({
  sku,
  unitPrice,
  deliveredQuantity,
});

test('rows make one line for each sku and price, and a product that is gone keeps its line', () => {
  const lines = toPastOrderLines(
    [
      row('milk', 4, 2),
      row('milk', 0),
      { ...row('tea'), backupName: 'Tea' },
      row('milk', 4),
      row('jam'),
    ],
    { lookUp: catalogueWith({}), currencyCode: 'USD', missingName: 'Gone' },
  );
  expect(lines).toMatchObject([
    { name: 'Milk', purchasedCount: 3, displayAmount: '$4.00', amount: 5, quantity: 3 },
    { name: 'Milk', purchasedCount: 1, unitPrice: 0 },
    { name: 'Tea', quantity: 0 },
    { name: 'Gone', quantity: 0 },
  ]);
});

test.each([
  ['in stock', {}, 2, 1, undefined],
  ['at a new price', { amount: 6 }, 0, 1, 'priceChanged'],
  ['sold out, at a new price', { quantity: 0, amount: 6 }, 0, 0, 'unavailable'],
  ['with all its stock in the cart', {}, 3, 0, 'limitReached'],
  ['at its limit per order', { maxQuantitySold: 2 }, 2, 0, 'limitReached'],
])('ordering again a product %s', (_name, milk, inCart, added, notice) => {
  const rows = [row('milk', 5, 4), row('milk'), row('jam')];
  const plan = planReorder(rows, catalogueWith(milk), { milk: inCart });
  expect(Object.values(plan.bulkItems).flat()).toHaveLength(added);
  expect(plan.notice).toBe(notice);
});
