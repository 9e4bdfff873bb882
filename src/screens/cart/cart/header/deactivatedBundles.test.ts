import { expect, test } from 'vitest';
import { getDeactivatedProductNames } from './deactivatedBundles';

const before = [
  { sku: 'pasta', name: 'Pasta', locations: [{ bundleId: 'dinner' }, { bundleId: 'lunch' }] },
  { sku: 'sauce', name: 'Sauce', locations: [{ bundleId: 'dinner' }] },
  { sku: 'soap', name: 'Soap', locations: [{}] },
];
const lunch = { pasta: 1 };

test.each<[string, Record<string, Record<string, number>>, string[]]>([
  ['everything gone', {}, ['Pasta', 'Sauce']],
  ['one product of a bundle gone', { lunch, dinner: { pasta: 1 } }, ['Sauce']],
  ['only a product without a bundle gone', { lunch, dinner: { pasta: 1, sauce: 1 } }, []],
  ['as many products as before', { lunch, dinner: { pasta: 1, cheese: 1 } }, []],
])('%s', (_case, now, names) => {
  expect(getDeactivatedProductNames(before, now)).toEqual(names);
});
