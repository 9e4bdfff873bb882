import { getMaxActivationQuantity } from '@/api/parsers/bundles/bundleActivations';
import { getMergedSkus, includeProduct } from '@/api/parsers/bundles/bundleItems';
import { selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import type { RootState } from '@/state/rootState';
import { selectCartQuantitiesSkuMapV2 } from '../cartSelectors';
import type { CartSkuQuantities, UpdatedSku } from './bundleRecords';
import {
  selectActivatedBundleQuantityByBundleId,
  selectBundleRewards,
  selectQuantityFromBundleRewardsFromSku,
} from './bundleSelectors';

/**
 * How many more activations of a bundle the stock allows, next to gifts and to the units that other
 * bundles use. Negative once the bundle is activated more often than it may be.
 */
export function selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts(
  state: RootState,
  bundleId: string | undefined,
): number {
  const reward = selectBundleRewards(state)[bundleId ?? ''];
  if (!bundleId || !reward) return 0;

  const activations = selectActivatedBundleQuantityByBundleId(state, bundleId);
  const cart = selectCartQuantitiesSkuMapV2(state);
  const required = reward.titleElements.reqs.map(({ sku, reqQuantity }) => ({
    sku,
    quantity: reqQuantity,
  }));
  const unitsInUse = (sku: string): number => {
    const byBundle = cart[sku];
    if (!byBundle) return 0;
    let units = selectQuantityFromBundleRewardsFromSku(state, sku);
    for (const [id, quantity] of Object.entries(byBundle)) {
      const needed = required.find((item) => item.sku === sku)?.quantity ?? 0;
      units += id === bundleId ? activations * needed : quantity;
    }
    return units;
  };

  const lookup = selectInventoryLookupFn(state);
  const items = getMergedSkus(required, reward.rewards.gifts);
  return getMaxActivationQuantity(
    items.map((item) => includeProduct(item, lookup)),
    reward.maxActivationQuantity - activations,
    undefined,
    undefined,
    Object.fromEntries(items.map(({ sku }) => [sku, unitsInUse(sku)])),
  );
}

export const getUpdatedSkus = (state: RootState, sku: string, bundleId?: string): UpdatedSku => ({
  sku,
  bundleId,
  totalAddableBundles: selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts(
    state,
    bundleId,
  ),
});

/** Every product of the cart with every bundle that its units count towards. */
export const getSkus = (state: RootState, quantities: CartSkuQuantities): UpdatedSku[] =>
  Object.entries(quantities).flatMap(([sku, byBundle]) =>
    Object.keys(byBundle).map((bundleId) => getUpdatedSkus(state, sku, bundleId)),
  );
