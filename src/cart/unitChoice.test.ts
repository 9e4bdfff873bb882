import { describe, expect, test } from 'vitest';
import type { BundleReward } from '@/api/parsers/bundles/bundleRecords';
import type { CartItemLocation } from './cartRecords';
import { findIndexWithLowestPriceOrNonBundled } from './sync/trimmingChoice';
import { findIndexWithLowestPriority, findManualRemovedSkuWithLowestPriority } from './unitChoice';

const plain: CartItemLocation = {};
const auction: CartItemLocation = { auctionId: 'a' };
const rank: CartItemLocation = { topSortRank: 1 };
const both: CartItemLocation = { auctionId: 'a', topSortRank: 1 };
const inBundle = (bundleId: string, unit = plain) => ({ ...unit, bundleId });

const requirement = { bundleId: 'B', requiredQuantity: 2, otherRequiredSkus: [] };
const context = {
  bundleRequirements: { milk: requirement },
  activatedBundles: { B: { quantity: 1 } },
};

describe('a removal from the cart takes', () => {
  test.each<[string, CartItemLocation[], string | undefined, number]>([
    ['a plain unit before a sponsored one', [rank, plain], 'NON_BUNDLED', 1],
    ['an auctioned unit before a ranked one', [rank, auction], undefined, 1],
    ['a ranked unit before one that has both', [both, rank], undefined, 1],
    ['a unit of the given bundle', [inBundle('C'), inBundle('B')], 'B', 1],
    ['a loose unit when no bundle is given', [inBundle('C'), plain], undefined, 1],
    [
      'a unit that its bundle can spare, before another bundle loses one',
      [inBundle('C'), inBundle('B'), inBundle('B'), inBundle('B')],
      undefined,
      1,
    ],
    [
      'a sponsored unit that its bundle needs before one that it can spare',
      [inBundle('B', rank), inBundle('B', rank), inBundle('B', rank), inBundle('C', rank)],
      undefined,
      3,
    ],
  ])('%s', (_case, units, bundleId, index) => {
    expect(findIndexWithLowestPriority(units, 'milk', bundleId, context)).toBe(index);
  });
});

describe('a tap on the stepper takes', () => {
  test.each<[string, CartItemLocation[], string | undefined, number]>([
    ['a loose unit', [inBundle('B'), plain, inBundle('B')], undefined, 1],
    ["else one of the product's own bundle", [inBundle('C'), inBundle('B', both)], undefined, 1],
    ['else the least sponsored one', [inBundle('C', auction), inBundle('C')], undefined, 1],
    ['a unit of the given bundle', [plain, inBundle('C')], 'C', 1],
    ['the first when that bundle has none', [plain, inBundle('C')], 'B', 0],
  ])('%s', (_case, units, bundleId, index) => {
    const { bundleRequirements } = context;
    expect(
      findManualRemovedSkuWithLowestPriority(units, 'milk', bundleRequirements, bundleId),
    ).toBe(index);
  });
});

const reward = (rewards: Partial<BundleReward['rewards']>) =>
  ({
    rewards: { discount: null, discounts: null, gifts: [], ...rewards },
  }) as unknown as BundleReward;
const bundleRewards = {
  ten: reward({ discount: 10 }),
  twenty: reward({ discount: 20 }),
  tiers: reward({ discounts: { '2': 15, '4': 30 } }),
  manyTiers: reward({ discounts: { '2': 15, '4': 30, '6': 40 } }),
  gift: reward({ gifts: [{ sku: 'cup', quantity: 1, discount: 100 }] }),
};

describe('trimming to stock removes', () => {
  test.each<[string, CartItemLocation[], number]>([
    ['a plain loose unit first', [rank, plain, inBundle('ten')], 1],
    ['then a sponsored loose one', [inBundle('ten'), rank], 1],
    ['then one of a gift bundle', [inBundle('twenty'), inBundle('gift')], 1],
    ['then one with the deepest discount', [inBundle('ten'), inBundle('twenty')], 1],
    ['which may come from the tier reached', [inBundle('ten'), inBundle('tiers')], 1],
    ['or from one above it', [inBundle('twenty'), inBundle('manyTiers')], 1],
    ['but not from the last one', [inBundle('twenty'), inBundle('tiers')], 0],
    ['the first of equal ones', [inBundle('tiers'), inBundle('tiers'), inBundle('tiers')], 0],
    ['the first when a bundle is unknown', [inBundle('ten'), inBundle('gone')], 0],
  ])('%s', (_case, units, index) => {
    expect(findIndexWithLowestPriceOrNonBundled(units, bundleRewards)).toBe(index);
  });
});
