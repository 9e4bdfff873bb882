import { expect, test } from 'vitest';
import { extendRecord } from './extendRecord';

test('equal fields give the same object, also while other lists extend the record', () => {
  const milk = { sku: 'milk', amount: 3 };
  const inCart = extendRecord(milk, { units: 2 });
  const asAd = extendRecord(milk, { place: { rank: 1 } });
  expect(inCart).toEqual({ sku: 'milk', amount: 3, units: 2 });
  expect(extendRecord(milk, { units: 2 })).toBe(inCart);
  expect(extendRecord(milk, { place: { rank: 1 } })).toBe(asAd);
  expect(extendRecord(milk, { units: 3 })).toEqual({ ...milk, units: 3 });
  // A refresh has brought another price.
  expect(extendRecord({ ...milk, amount: 4 }, { units: 2 })).toMatchObject({ amount: 4 });
});
