import type { TrackedLocation } from '@/analytics/analyticsOperations';
import { getProductFromInventory } from '@/catalog/inventory';
import { getState } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { selectCartSkuQuantity } from '../cartSelectors';
import {
  selectActivatedBundleQuantityByBundleId,
  selectBundleRequirementBySku,
  selectBundleRewardByBundleId,
  selectSecondaryProductBundleRequirementsByBundleId,
} from './bundleSelectors';

/** The bundle that a unit counts towards: its sku's own, or else the one that it is tagged with. */
function findBundle(state: RootState, sku: string, taggedBundleId: string) {
  const own = selectBundleRequirementBySku(state, sku);
  const secondary = selectSecondaryProductBundleRequirementsByBundleId(state, taggedBundleId);
  if (!own && !secondary) return undefined;
  const id = own ? own.bundleId : taggedBundleId;
  const required = own ? own.requiredQuantity : (secondary?.[sku] ?? 0);
  return {
    id,
    unitsNeeded: required * selectActivatedBundleQuantityByBundleId(state, id),
    // Unlike `id`, the reward is that of the tagged bundle, if the unit has a tag.
    reward: selectBundleRewardByBundleId(state, taggedBundleId || id),
  };
}

/**
 * Analytics attributes with one entry per sku. For a cart action, "Bundle Condition Met" says whether the
 * cart holds exactly the units that the bundle uses. Otherwise it is true for that many of the sku's entries.
 */
export function getBundleAttributes(
  skus: readonly string[] = [],
  locations: readonly TrackedLocation[] = [],
  isCartAction = false,
) {
  const state = getState();
  const occurrences = new Map<string, number>();

  const units = skus.map((sku, index) => {
    const bundle = findBundle(state, sku, locations[index]?.bundleId ?? '');
    if (!bundle) return undefined;
    const earlier = occurrences.get(sku) ?? 0;
    occurrences.set(sku, earlier + 1);
    const isMet = isCartAction
      ? selectCartSkuQuantity(state, sku) === bundle.unitsNeeded
      : earlier < bundle.unitsNeeded;
    const { discount, gifts = [] } = bundle.reward?.rewards ?? {};
    const price = getProductFromInventory(sku)?.amount;
    return {
      id: bundle.id,
      isMet,
      type: bundle.reward?.type,
      giftSkus: gifts.map((gift) => gift.sku).join(','),
      giftQuantities: gifts.map((gift) => gift.quantity).join(','),
      discount,
      price: discount && price && isMet ? (1 - discount / 100) * price : null,
    };
  });

  return {
    'Bundle ID': units.map((unit) => unit?.id ?? ''),
    'Bundle Condition Met': units.map((unit) => unit?.isMet ?? false),
    'Bundle Type': units.map((unit) => unit?.type ?? ''),
    'Bundle Gift SKU': units.map((unit) => unit?.giftSkus ?? ''),
    'Bundle Gift SKU Quantity': units.map((unit) => unit?.giftQuantities ?? ''),
    'Bundle Discount Percent': units.map((unit) => unit?.discount || null),
    'Bundle Price': units.map((unit) => unit?.price ?? null),
  };
}
