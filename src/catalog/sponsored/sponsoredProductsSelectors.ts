import { createSelector } from '@reduxjs/toolkit';
import { extendRecord } from '@/lib/extendRecord';
import type { RootState } from '@/state/rootState';
import { selectCartContainers } from '../editorials/editorialsSelectors';
import { selectInventoryLookupFn } from '../inventorySelectors';

export const selectSponsoredData = (state: RootState) => state.products.sponsoredProducts;

/**
 * The sponsored products of a category or campaign. The order may be an hour old: price and stock
 * are current; sold-out ads and products no longer in the catalogue are left out.
 */
export const selectSponsoredProductsByCategoryId = createSelector(
  [
    (state: RootState, id: string) => selectSponsoredData(state)[id]?.products,
    selectInventoryLookupFn,
  ],
  (sponsored = [], lookupProduct) =>
    sponsored.flatMap(({ sku, locationAttributes }) => {
      const product = lookupProduct(sku);
      const isSoldOutAd = locationAttributes?.topSortRank && !product?.quantity;
      return product && !isSoldOutAd ? extendRecord(product, { locationAttributes }) : [];
    }),
);

export const selectIsLoadedSponsoredProductsByCategoryId = (state: RootState, id: string) =>
  selectSponsoredData(state)[id]?.isLoaded;

/** The campaign whose products the cart recommends before checkout. */
export const selectCartActiveCampaign = (state: RootState) =>
  selectCartContainers(state)[0]?.campaignsWidgetData[0];

export const selectSponsoredProductsForCartCategoryId = (state: RootState) =>
  selectCartActiveCampaign(state)?.id ?? '';

export const selectSponsoredProductsForCart = (state: RootState) =>
  selectSponsoredProductsByCategoryId(state, selectSponsoredProductsForCartCategoryId(state));

export const selectIsLoadedSponsoredProductsForCart = (state: RootState) =>
  selectIsLoadedSponsoredProductsByCategoryId(
    state,
    selectSponsoredProductsForCartCategoryId(state),
  );

export const selectFetchStatusSponsoredProductsForCart = (state: RootState) =>
  selectSponsoredData(state)[selectSponsoredProductsForCartCategoryId(state)]?.fetchStatus;
