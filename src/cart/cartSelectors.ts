import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import {
  selectInventoryLookupFn,
  selectIsInventoryLoaded,
  selectProductsBySkus,
  selectSkusOrIds,
} from '@/catalog/inventorySelectors';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import {
  selectActivatedBundles,
  selectBundleRequirements,
  selectBundleRewardActivatedGiftsBySkus,
  selectSecondaryProductBundleRequirements,
} from './bundles/bundleSelectors';
import { isSkuASecondaryProductWithinABundle } from './bundles/secondaryProducts';
import {
  countUnitsByBundle,
  getCartSKUQuantities,
  getCartSKUQuantitiesV2,
  groupCartItemsByBundleIdMap,
} from './cartQuantities';
import { getCartTotalSize } from './cartTotals';

type Products = readonly { sku: string }[];

export const selectCart = (state: RootState) => state.cart.productsMap;
export const selectProductsBeforeAutoUpdate = (state: RootState) =>
  state.cart.productsBeforeAutoUpdate;
export const selectCartInfoToastMessage = (state: RootState) => state.cart.infoToast.message;
export const selectCartVersion = (state: RootState) => state.cart.version;
export const selectCartQueue = (state: RootState) => state.cart.cartQueue;
export const selectLastItemInCartQueue = (state: RootState) => selectCartQueue(state).at(-1);
export const selectCartLoading = (state: RootState) =>
  state.cart.cartLoading || selectCartQueue(state).length > 0;

/** The cart's skus in insertion order; keeps its identity while only quantities change. */
export const selectCartUniqueSKUs = createSelector(selectCart, (cart) => Object.keys(cart), {
  memoizeOptions: { resultEqualityCheck: shallowEqual },
});
export const selectUniqueItemCartSize = (state: RootState) => selectCartUniqueSKUs(state).length;

export const selectCartTotalQuantity = createSelector(selectCart, getCartTotalSize);
export const selectCartTotalQuantityWithGifts = createSelector(
  [
    selectCartTotalQuantity,
    (state: RootState) =>
      selectBundleRewardActivatedGiftsBySkus(state, selectCartUniqueSKUs(state)),
    selectActivatedBundles,
  ],
  (units, giftsByBundle, activated) => {
    let quantity = units;
    for (const [bundleId, gifts] of Object.entries(giftsByBundle)) {
      for (const gift of gifts) quantity += gift.quantity * (activated[bundleId]?.quantity ?? 0);
    }
    return quantity;
  },
);

// The units of one product
export const selectCartSkuQuantity = (state: RootState, sku: string) =>
  selectCart(state)[sku]?.length ?? 0;

/** A stepper's quantity: excludes units used as secondary products of other bundles. */
export const makeSelectCartSkuQuantityWithoutSecondaryProducts =
  (sku: string) =>
  (state: RootState): number => {
    const units = selectCart(state)[sku] ?? [];
    const requirements = selectBundleRequirements(state);
    const secondary = selectSecondaryProductBundleRequirements(state);
    let quantity = units.length;
    for (const bundleId of new Set(units.map((unit) => unit.bundleId ?? ''))) {
      if (!isSkuASecondaryProductWithinABundle(sku, bundleId, secondary, requirements)) continue;
      const activations = selectActivatedBundles(state)[bundleId]?.quantity ?? 0;
      quantity -= activations * (secondary[bundleId]?.[sku] ?? 0);
    }
    return quantity;
  };

// The units of each product
export const selectCartQuantitiesSkuMapV2 = createSelector(selectCart, countUnitsByBundle);
export const selectCartItemsGroupedByBundleIdMap = createSelector(
  selectCart,
  groupCartItemsByBundleIdMap,
);

// The units of given products: callers pass a list that keeps its identity
export const selectCartSKUQuantities = createSelector(
  [selectCart, (_state: RootState, products: Products) => products],
  getCartSKUQuantities,
);
export const selectCartSKUQuantitiesWithBundleId = createSelector(
  [
    selectCart,
    (_state: RootState, bundleId?: string) => bundleId,
    (_state: RootState, _bundleId: string | undefined, products: Products) => products,
  ],
  getCartSKUQuantitiesV2,
);
export const selectCartFbContentForSkus = createSelector(
  [selectCart, selectSkusOrIds],
  (cart, skus) => skus.map((id) => ({ id, quantity: cart[id]?.length ?? 0 })),
);

// One entry for each unit
export const selectCartLocations = createSelector(selectCart, (cart) => Object.values(cart).flat());
export const selectCartSKUsWithDupes = createSelector(selectCart, (cart) =>
  Object.entries(cart).flatMap(([sku, units]) => units.map(() => sku)),
);
export const selectCartProducts = createSelector(
  [selectCart, selectInventoryLookupFn],
  (cart, getProduct) =>
    Object.entries(cart).flatMap(([sku, units]) => {
      const product = getProduct(sku);
      if (product) {
        const { name } = product;
        return units.map(({ bundleId = '' }) => ({ sku, name, quantity: 1, bundleId }));
      }
      LOG.warn(`cartUtils useGetCartProducts productsMapVar missing sku: ${sku}`);
      return [];
    }),
);

/** Each product once, excluding those no longer in the catalogue. */
export const selectCartProductsList = (state: RootState) =>
  selectProductsBySkus(state, selectCartUniqueSKUs(state));

/** A stored cart holds only skus: until the catalogue arrives it has no lines and no total. */
export const selectIsCartWaitingForInventory = (state: RootState) =>
  Boolean(state.cart.isRestoreDue) ||
  (selectCartTotalQuantity(state) > 0 && !selectIsInventoryLoaded(state));
