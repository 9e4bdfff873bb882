import { expect, test } from 'vitest';
import { currentIntl } from '@/i18n/currentIntl';
import { toFeedbackProducts, truncateString } from './feedbackProducts';

test('lines of one sku are summed, and a product that was not delivered is left out', () => {
  const lines = [
    { sku: 'milk', backupName: 'Milk', unitPrice: 5, deliveredQuantity: 2 },
    { sku: 'tea', unitPrice: 5, deliveredQuantity: 0 },
    { sku: 'jam', unitPrice: 5, deliveredQuantity: 1 },
    { sku: 'milk', unitPrice: 0, deliveredQuantity: 1 },
  ].map((line) => Object.freeze(line));
  expect(toFeedbackProducts(lines, () => undefined, currentIntl)).toMatchObject([
    { name: 'Milk', size: '3 units', deliveredQuantity: 3 },
    { name: 'Product no longer available', size: '1 unit' },
  ]);
});

test.each([
  ['Whole milk', 10, 'Whole milk'],
  ['Whole milk', 9, 'Whole...'],
  ['Whole milk', -1, 'Whole milk'],
])('"%s" limited to %i reads "%s"', (text, limit, result) => {
  expect(truncateString(text, limit)).toBe(result);
});
