import { createSelector } from '@reduxjs/toolkit';
import { sortByBundlesIdAndNameInPlace } from '@/api/parsers/bundles/bundleOrder';
import type { BundleReward } from '@/api/parsers/bundles/bundleRecords';
import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import type { InventoryProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import { extendRecord } from '@/lib/extendRecord';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import type { BundlesState } from './bundles/bundleRecords';
import {
  getCountOfItemsAssignedToBundle,
  readTiers,
  sumOfRounds,
} from './bundles/progressiveTiers';
import { groupUnits } from './cartQuantities';
import type { Cart } from './cartRecords';
import { selectCart } from './cartSelectors';

/** One line of the cart. Bundle lines have a `count`; other lines show the remaining units. */
export interface CartDisplayItem extends InventoryProduct {
  /** The bundle that the units count towards, or `NON_BUNDLED`. */
  bundleId: string;
  /** The units that the bundle uses or gives. */
  count?: number;
  bundleActivationCount?: number;
  bundleTitleTemplate?: string;
  /** Negative: the line leaves out this many units, which the product's own bundle uses. */
  quantityAffectedByDiscount?: number;
}

/** Single lines, and one group for each active bundle. Every unit is in exactly one of them. */
export function makeCartItems(
  cart: Cart,
  bundles: BundlesState,
  getProduct: ProductLookup,
): (CartDisplayItem | CartDisplayItem[])[] {
  const lines: CartDisplayItem[] = [];
  const groups = new Map<string, CartDisplayItem[]>();
  const addToGroup = (line: CartDisplayItem) =>
    groups.set(line.bundleId, [...(groups.get(line.bundleId) ?? []), line]);

  for (const [sku, units] of Object.entries(cart)) {
    const product = getProduct(sku);
    if (!product) continue;
    const ownBundleId = bundles.bundleRequirements[sku]?.bundleId;
    let spareIn: string | undefined;
    let unitsInOwnBundle = 0;
    for (const [bundleId, quantity] of Object.entries(groupUnits(units))) {
      const count = countUsedUnits(sku, bundleId, quantity, bundles);
      if (count) addToGroup(makeBundleLine(product, bundleId, count, bundles));
      if (bundleId === ownBundleId) unitsInOwnBundle = count;
      if (quantity > count) spareIn ??= bundleId;
    }
    if (!spareIn) continue;
    const quantityAffectedByDiscount = unitsInOwnBundle ? -unitsInOwnBundle : undefined;
    lines.push(extendRecord(product, { bundleId: spareIn, quantityAffectedByDiscount }));
  }
  for (const bundleId of Object.keys(bundles.activatedBundles)) {
    createGiftCartItems(bundleId, bundles, getProduct).forEach(addToGroup);
  }
  return [...lines, ...groups.values()];
}

/** The units of a product that the activations of a bundle use. */
function countUsedUnits(
  sku: string,
  bundleId: string,
  units: number,
  bundles: BundlesState,
): number {
  const activations = bundles.activatedBundles[bundleId]?.quantity ?? 0;
  const { titleElements } = bundles.bundleRewards[bundleId] ?? {};
  if (titleElements?.titleTemplate === BUNDLE_TITLE_TEMPLATE_6) {
    return getCountOfItemsAssignedToBundle(titleElements.discounts, activations, units);
  }
  const own = bundles.bundleRequirements[sku];
  const required =
    own?.bundleId === bundleId
      ? own.requiredQuantity
      : (bundles.secondaryProductBundleRequirements[bundleId]?.[sku] ?? 0);
  return activations * required;
}

function makeBundleLine(
  product: InventoryProduct,
  bundleId: string,
  count: number,
  { activatedBundles, bundleRewards }: BundlesState,
): CartDisplayItem {
  const bundleActivationCount = activatedBundles[bundleId]?.quantity ?? 0;
  const reward = bundleRewards[bundleId];
  const percent = reward && percentOff(reward, bundleActivationCount);
  return extendRecord(product, {
    bundleId,
    count,
    bundleActivationCount,
    bundleTitleTemplate: reward?.titleElements.titleTemplate,
    ...(percent && {
      amount: product.amount * (1 - percent / 100),
      compareAtPrice: product.compareAtPrice || product.amount,
    }),
  });
}

/** The average over the line's units: a partial last round of tiers saves less than a full one. */
function percentOff({ titleElements, rewards }: BundleReward, activations: number): number {
  if (titleElements.titleTemplate !== BUNDLE_TITLE_TEMPLATE_6) return rewards.discount ?? 0;
  const tiers = readTiers(titleElements.discounts);
  const units = sumOfRounds(tiers, activations, (tier) => tier.units);
  return sumOfRounds(tiers, activations, (tier) => tier.units * tier.percent) / units;
}

/** What an active bundle gives, as far as it is in stock. */
export function createGiftCartItems(
  bundleId: string,
  { activatedBundles, bundleRewards }: BundlesState,
  getProduct: ProductLookup,
): CartDisplayItem[] {
  const activations = activatedBundles[bundleId]?.quantity;
  if (!activations) return [];
  return (bundleRewards[bundleId]?.rewards.gifts ?? []).flatMap((gift) => {
    const product = getProduct(gift.sku);
    if (!product) {
      LOG.warn(
        `ShoppingCartContainer found bundle with unfulfillable gift. Gift: ${JSON.stringify(gift)}. Product: undefined`,
      );
    }
    if (!product?.quantity) return [];
    return extendRecord(product, { bundleId, count: gift.quantity * activations, amount: 0 });
  });
}

/** The cart as it is listed. */
export const selectCartItems = createSelector(
  [selectCart, (state: RootState) => state.bundles, selectInventoryLookupFn],
  (cart, bundles, getProduct) =>
    sortByBundlesIdAndNameInPlace(
      makeCartItems(cart, bundles, getProduct),
      bundles.bundleRequirements,
    ),
);
