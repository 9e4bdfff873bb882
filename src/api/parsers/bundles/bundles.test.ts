/*
 * Checks bundle parsing from server records to titles, rewards and requirements, together with the
 * activation limit and the cart order that build on them. The parsing tests share a small
 * catalogue and builders whose defaults each test overrides, so a test spells out just the fields
 * it is about. The activation limit and the sorting are called directly, with hand-made products,
 * rows and requirements.
 */
import { expect, test } from 'vitest';
import { product } from '@/testing/products';
import { getMaxActivationQuantity } from './bundleActivations';
import { sortByBundlesIdAndNameInPlace } from './bundleOrder';
import type { ServerBundle } from './bundleRecords';
import { parseBundles } from './bundles';

/**
 * Keyed by sku, as the parser looks products up. The sku "unknown" used below is deliberately
 * absent from it.
 */
const shelf = new Map(
  [
    product('milk', { name: 'Milk' }),
    product('bread', { name: 'Bread', quantity: 5 }),
    product('jam', { name: 'Jam', maxQuantitySold: 3, compareAtPrice: 12 }),
    product('sold-out', { quantity: 0 }),
  ].map((entry) => [entry.sku, entry]),
);
const lookup = (sku: string) => shelf.get(sku);

const item = (sku: string, quantity = 1, isSecondary = false) => ({ sku, quantity, isSecondary });
const gift = (sku: string, quantity = 1) => ({ sku, quantity, discount: 100 });
/**
 * The null maxActivationCount makes the parser fall back to one activation, so tests that expect
 * more must set it.
 */
const bundle = (id: string, fields: Partial<ServerBundle>): ServerBundle => ({
  id,
  rule: { id: 1, rewardType: 'GENERAL_DISCOUNT' },
  maxActivationCount: null,
  items: [],
  rewardItems: null,
  discount: 10,
  discounts: null,
  userSegments: null,
  ...fields,
});

test('a parsed bundle lists its required items and rewards, with the current stock', () => {
  // Milk is listed twice with one unit each, so its quantities must add up to 2. Bread is required
  // by both bundles, which shows which of them keeps it.
  const { bundleRewards, bundleRequirements } = parseBundles(
    [
      bundle('b', {
        rule: { id: 2, rewardType: 'PRODUCTS_GIFT' },
        maxActivationCount: 9,
        items: [item('milk', 1), item('bread'), item('milk', 1), item('unknown')],
        rewardItems: [gift('jam')],
      }),
      bundle('gift of the same', {
        maxActivationCount: 9,
        items: [item('bread', 1)],
        rewardItems: [gift('bread', 1)],
      }),
    ],
    lookup,
  );
  // The sku without a product is left out of the title text, yet it still brings the activations
  // down to 0.
  expect(bundleRewards.b).toMatchObject({
    type: 'Buy [#] [Name of Product] and Get [Name of Product]',
    // One of its products is not on sale here.
    maxActivationQuantity: 0,
    titleElements: { reqsStr: '2 Milk, Bread', gift: 'Jam', giftQuantity: 1 },
    rewards: { type: 'PRODUCTS_GIFT', gifts: [{ sku: 'jam', quantity: 1 }] },
  });
  // The other skus leave out one position, not one sku: for the second milk line, the first one
  // remains in the list.
  expect(bundleRequirements.milk).toEqual({
    bundleId: 'b',
    requiredQuantity: 2,
    otherRequiredSkus: ['milk', 'bread', 'unknown'],
  });
  // Each activation takes two of the five: the one paid and the one given.
  expect(bundleRewards['gift of the same']?.maxActivationQuantity).toBe(2);
  // The later bundle overwrites the entry that the first one made for bread.
  expect(bundleRequirements.bread?.bundleId).toBe('gift of the same');
});

test('secondary products count towards a bundle but are not mapped to it', () => {
  // Both bundles have an item marked secondary, but in "single" it is the sole item. There the
  // mark is ignored, as otherwise no product would lead to the bundle.
  const parsed = parseBundles(
    [
      bundle('pair', { items: [item('milk', 2), item('bread', 1, true)] }),
      bundle('single', { items: [item('jam', 1, true)] }),
    ],
    lookup,
  );
  expect(parsed.bundleRequirements).toEqual({
    milk: { bundleId: 'pair', requiredQuantity: 2, otherRequiredSkus: ['bread'] },
    jam: { bundleId: 'single', requiredQuantity: 1, otherRequiredSkus: [] },
  });
  expect(parsed.secondaryProductBundleRequirements).toEqual({ pair: { milk: 2, bread: 1 } });
});

test('a bundle with missing item lists is parsed without throwing', () => {
  const { bundleRewards } = parseBundles([bundle('bare', { rule: null, items: null })], lookup);
  expect(bundleRewards.bare).toMatchObject({ type: '', titleElements: { reqs: [], gift: '' } });
});

const inStock = (quantity: number, fields = {}) => product('a', { quantity, ...fields });
/**
 * Used by the rows with rule 6. The expected counts fit rounds of three units: five units reach
 * both tiers once, and the two left over reach the tier of 2 again, which makes 3.
 */
const tiers = { '3': 20, '2': 10 };

// The columns after the rule are product, units per activation, allowed activations, units in use
// and result. With 7 in stock and 2 per activation the result is 3; with 4 of the 7 in use, 3
// remain and the result is 1.
test.each([
  ['the stock', 1, inStock(7), 2, 9, undefined, 3],
  ['the limit of a cart', 1, inStock(10, { maxQuantitySold: 3 }), 2, 5, undefined, 1],
  ['units in use', 1, inStock(7), 2, 9, { a: 4 }, 1],
  ['the bundle itself', 1, inStock(50), 1, 2, undefined, 2],
  ['a product that is gone', 1, undefined, 1, 5, undefined, 0],
  ['tiers: every one reached', 6, inStock(7), 1, 2, undefined, 4],
  ['tiers: some of the second round', 6, inStock(5), 1, 2, undefined, 3],
  ['tiers: the limit of a cart', 6, inStock(7, { maxQuantitySold: 2 }), 1, 2, undefined, 1],
  ['tiers: not even the first', 6, inStock(1), 1, 2, undefined, 0],
  ['tiers: no activation allowed', 6, inStock(7), 1, 0, undefined, 0],
])('activations are bounded by %s', (_case, rule, found, quantity, most, inUse, expected) => {
  const items = [{ req: { sku: 'a', quantity }, product: found }];
  expect(getMaxActivationQuantity(items, most, rule, tiers, inUse)).toBe(expected);
});

test('a cart lists loose rows by name, then each bundle with its group last', () => {
  // A loose row has no bundleId of its own here and gets its bundle through the requirements map,
  // whereas a grouped row carries it.
  const row = (sku: string, bundleId?: string) => ({ sku, name: sku, bundleId });
  const requirement = (bundleId: string) => ({
    bundleId,
    requiredQuantity: 1,
    otherRequiredSkus: [],
  });
  const entries = [
    [row('x', 'b1')],
    row('y'),
    row('ábaco'),
    [row('z', 'b0')],
    row('bola'),
    row('x'),
  ];
  sortByBundlesIdAndNameInPlace(entries, { x: requirement('b1'), y: requirement('b0') });
  // Brackets mark a group, so that the loose x and the group of x can be told apart. The accented
  // name must sort before "bola", which a plain comparison of character codes would not give.
  expect(entries.map((entry) => (Array.isArray(entry) ? `[${entry[0]?.sku}]` : entry.sku))).toEqual(
    ['ábaco', 'bola', 'y', '[z]', 'x', '[x]'],
  );
});
