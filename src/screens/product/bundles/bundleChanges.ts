import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import {
  selectActivatedBundleQuantityByBundleId,
  selectBundleRequiredSkusByBundleId,
  selectBundleRequirementBySku,
  selectBundleRewardByBundleId,
  selectSecondaryProductBundleRequirementsByBundleId,
} from '@/cart/bundles/bundleSelectors';
import { getCountOfItemsAssignedToBundle } from '@/cart/bundles/progressiveTiers';
import { bulkAddToCartThunk } from '@/cart/cartActions';
import type { Cart, CartItemLocation, CartRemovals } from '@/cart/cartRecords';
import { selectCartSKUQuantitiesWithBundleId, selectCartSkuQuantity } from '@/cart/cartSelectors';
import { bulkRemoveFromCart } from '@/cart/cartSlice';
import { selectProduct } from '@/catalog/inventorySelectors';
import { selectProductsCategoriesMap } from '@/catalog/productsSelectors';
import type { AppThunk } from '@/state/access';
import type { RootState } from '@/state/rootState';
import {
  getQuantityForActivation,
  getQuantityForIncrement,
  getSaveMoreTiers,
  getUnitsToLeaveTiers,
  getUnitsToNextTier,
  getUnitsToPreviousTier,
  isMax,
  type SaveMoreProgress,
} from './bundleSteps';

interface RequiredProduct {
  product: InventoryProduct;
  /** The units that one activation needs. */
  required: number;
  /** The cart's units that are tagged with the bundle. */
  tagged: number;
}

/** The products that a bundle requires, as far as the catalogue has them. */
function readRequiredProducts(state: RootState, bundleId: string): RequiredProduct[] {
  const skus = selectBundleRequiredSkusByBundleId(state, bundleId) ?? [];
  const products = skus.flatMap((sku) => selectProduct(state, sku) ?? []);
  const tagged = selectCartSKUQuantitiesWithBundleId(state, bundleId, products);
  const secondary = selectSecondaryProductBundleRequirementsByBundleId(state, bundleId);
  return products.map((product) => ({
    product,
    // A secondary product's own requirement belongs to another bundle.
    required:
      secondary?.[product.sku] ||
      selectBundleRequirementBySku(state, product.sku)?.requiredQuantity ||
      1,
    tagged: tagged[product.sku] ?? 0,
  }));
}

/** The one product of a "buy more and save" bundle. */
export const selectSaveMoreSku = (state: RootState, bundleId: string) =>
  selectBundleRewardByBundleId(state, bundleId)?.titleElements.reqs[0]?.sku ?? '';

/** The units that the bundle's activations use. */
export const selectSaveMoreUnits = (state: RootState, bundleId: string): number =>
  getCountOfItemsAssignedToBundle(
    selectBundleRewardByBundleId(state, bundleId)?.titleElements.discounts,
    selectActivatedBundleQuantityByBundleId(state, bundleId),
    selectCartSkuQuantity(state, selectSaveMoreSku(state, bundleId)),
  );

/** The units that count towards the bundle although it may not be activated any more. */
export function selectSaveMoreSurplus(state: RootState, bundleId: string): number {
  const sku = selectSaveMoreSku(state, bundleId);
  const limit = selectBundleRewardByBundleId(state, bundleId)?.maxActivationQuantity ?? Infinity;
  if (selectActivatedBundleQuantityByBundleId(state, bundleId) < limit) return 0;
  const tagged = selectCartSKUQuantitiesWithBundleId(state, bundleId, [{ sku }])[sku] ?? 0;
  return Math.max(0, tagged - selectSaveMoreUnits(state, bundleId));
}

/** The complete sets in the cart, also those that are beyond the bundle's limit. */
export function selectBundleSets(state: RootState, bundleId: string): number {
  const activations = selectActivatedBundleQuantityByBundleId(state, bundleId);
  const sets = readRequiredProducts(state, bundleId).map(({ tagged, required }) =>
    Math.floor(tagged / required),
  );
  return sets.length ? Math.max(activations, Math.min(...sets)) : activations;
}

const readProgress = (state: RootState, bundleId: string): SaveMoreProgress => ({
  tiers: getSaveMoreTiers(selectBundleRewardByBundleId(state, bundleId)),
  activations: selectActivatedBundleQuantityByBundleId(state, bundleId),
  units: selectCartSkuQuantity(state, selectSaveMoreSku(state, bundleId)),
  surplus: selectSaveMoreSurplus(state, bundleId),
});

interface Addition {
  product: InventoryProduct;
  unitsInCart: number;
  unitsToAdd: number;
}

/** A product that would exceed its limit is left out; the others are still added. */
const addWithinLimits =
  (additions: Addition[], location: CartItemLocation): AppThunk =>
  (dispatch, getState) => {
    const categoriesMap = selectProductsCategoriesMap(getState());
    const bulkItems: Cart = {};
    for (const { product, unitsInCart, unitsToAdd } of additions) {
      if (unitsToAdd === 0 || isMax(product, unitsInCart, unitsToAdd)) continue;
      const { categories, subCategories } = categoriesMap[product.sku] ?? {};
      const unit = { ...location, categories, subCategories };
      bulkItems[product.sku] = Array.from({ length: unitsToAdd }, () => unit);
    }
    dispatch(bulkAddToCartThunk({ bulkItems }));
  };

/** Adds what is missing for one more activation. */
export const addBundleSet =
  (bundleId: string, sourceScreen: string): AppThunk =>
  (dispatch, getState) => {
    const isActive = selectActivatedBundleQuantityByBundleId(getState(), bundleId) > 0;
    const getMissing = isActive ? getQuantityForIncrement : getQuantityForActivation;
    const additions = readRequiredProducts(getState(), bundleId).map(
      ({ product, required, tagged }) => ({
        product,
        unitsInCart: tagged,
        unitsToAdd: getMissing(tagged, required),
      }),
    );
    dispatch(addWithinLimits(additions, { sourceScreen, bundleId }));
  };

export const removeBundleSets =
  (bundleId: string, sets: number): AppThunk =>
  (dispatch, getState) => {
    const bulkItems: CartRemovals = {};
    for (const { product, required } of readRequiredProducts(getState(), bundleId)) {
      bulkItems[product.sku] = { quantity: required * sets, bundleId };
    }
    dispatch(bulkRemoveFromCart({ bulkItems, bundleId }));
  };

export const addSaveMoreTier =
  (bundleId: string, sourceScreen: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const progress = readProgress(state, bundleId);
    const additions = readRequiredProducts(state, bundleId).map(({ product, tagged }) => ({
      product,
      unitsInCart: selectCartSkuQuantity(state, product.sku),
      // Units of other bundles do not start the deal, so they must not be counted towards it.
      unitsToAdd: getUnitsToNextTier(
        progress.activations === 0 ? { ...progress, units: tagged } : progress,
      ),
    }));
    dispatch(addWithinLimits(additions, { sourceScreen }));
  };

const removeSaveMoreUnits =
  (bundleId: string, getQuantity: (progress: SaveMoreProgress) => number): AppThunk =>
  (dispatch, getState) => {
    const sku = selectSaveMoreSku(getState(), bundleId);
    const quantity = getQuantity(readProgress(getState(), bundleId));
    dispatch(bulkRemoveFromCart({ bulkItems: { [sku]: { quantity, bundleId } }, bundleId }));
  };

export const removeSaveMoreTier = (bundleId: string) =>
  removeSaveMoreUnits(bundleId, getUnitsToPreviousTier);

/** Removes the units of all activations. */
export const deactivateBundle =
  (bundleId: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(
      selectBundleRewardByBundleId(state, bundleId)?.type === BUNDLE_TITLE_TEMPLATE_6
        ? removeSaveMoreUnits(bundleId, getUnitsToLeaveTiers)
        : removeBundleSets(bundleId, selectActivatedBundleQuantityByBundleId(state, bundleId)),
    );
  };
