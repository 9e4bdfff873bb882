import { createSelector } from '@reduxjs/toolkit';
import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import { selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import type { RequiredBundleProduct } from './bundleRecords';
import { selectActivatedBundles, selectBundleRewards } from './bundleSelectors';
import { readTiers, sumOfRounds } from './progressiveTiers';

/** What one active bundle saves. */
export interface BundleSavings {
  totalSavings: number;
  /** One for each product that a percentage is taken off. */
  discounts: {
    name: string;
    comparePrice: number;
    price: number;
    savings: number;
    count: number;
  }[];
  /** What the gifts would cost. */
  giftSavings: number;
}

const sum = <Entry>(entries: readonly Entry[], valueOf: (entry: Entry) => number) =>
  entries.reduce((total, entry) => total + valueOf(entry), 0);

const selectActiveBundles = createSelector(
  [selectActivatedBundles, selectBundleRewards],
  (activated, rewards) =>
    Object.entries(activated).flatMap(([bundleId, { quantity }]) => {
      const reward = rewards[bundleId];
      return reward && quantity > 0 ? { bundleId, quantity, reward } : [];
    }),
);

/** What active bundles of the kind "buy more and save" take off. */
export const selectTotalProgressiveBundleSavings = createSelector(
  [selectActiveBundles, selectInventoryLookupFn],
  (bundles, getProduct) =>
    sum(bundles, ({ quantity, reward: { titleElements, rewards } }) => {
      if (titleElements.titleTemplate !== BUNDLE_TITLE_TEMPLATE_6) return 0;
      const price = getProduct(titleElements.reqs[0]?.sku ?? '')?.amount ?? 0;
      const tiers = readTiers(rewards.discounts);
      return price * sumOfRounds(tiers, quantity, ({ units, percent }) => (units * percent) / 100);
    }),
);

/** The units that active bundles use, each product of a bundle once. */
export const selectRequiredProductsInActivatedBundles = createSelector(
  [selectActiveBundles, selectInventoryLookupFn],
  (bundles, getProduct): RequiredBundleProduct[] =>
    bundles.flatMap(({ bundleId, quantity, reward }) =>
      reward.titleElements.reqs.flatMap(({ sku, reqQuantity }) => {
        const product = getProduct(sku);
        if (!product) return [];
        const { name, amount } = product;
        return { name, amount, bundleId, bundleQuantity: quantity * reqQuantity };
      }),
    ),
);

export const selectBundleSavings = createSelector(
  [selectActiveBundles, selectRequiredProductsInActivatedBundles, selectInventoryLookupFn],
  (bundles, required, getProduct): BundleSavings[] =>
    bundles.map(({ bundleId, quantity, reward: { rewards } }) => {
      const percent = rewards.discount ?? 0;
      const discounted = percent > 0 ? required.filter((row) => row.bundleId === bundleId) : [];
      const discounts = discounted.map(({ name, amount, bundleQuantity: count }) => {
        const comparePrice = amount * count;
        const price = (1 - percent / 100) * comparePrice;
        return { name, comparePrice, price, savings: comparePrice - price, count };
      });
      const giftSavings = sum(
        rewards.gifts,
        (gift) => (getProduct(gift.sku)?.amount ?? 0) * gift.quantity * quantity,
      );
      const totalSavings = giftSavings + sum(discounts, ({ savings }) => savings);
      return { totalSavings, discounts, giftSavings };
    }),
);

export const selectTotalGiftSavings = createSelector(selectBundleSavings, (bundles) =>
  sum(bundles, ({ giftSavings }) => giftSavings),
);

/** What bundles take off the price of the units. Gifts cost nothing, so they take nothing off. */
export const selectDiscountBundleSavings = createSelector(
  [selectTotalProgressiveBundleSavings, selectBundleSavings],
  (progressive, bundles) =>
    progressive + sum(bundles, ({ discounts }) => sum(discounts, ({ savings }) => savings)),
);

/** `selectDiscountBundleSavings` plus the value of the gifts. */
export const selectTotalBundleSavings = createSelector(
  [selectTotalProgressiveBundleSavings, selectBundleSavings],
  (progressive, bundles) => progressive + sum(bundles, ({ totalSavings }) => totalSavings),
);
