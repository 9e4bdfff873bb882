import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { updateCatalogWithUpdatedProductFields } from '@/api/parsers/products/catalogWithProducts';
import type { CategorySummary } from '@/api/parsers/products/productRecords';
import { shouldHideProduct } from '@/api/parsers/products/productRules';
import type { RootState } from '@/state/rootState';
import { getProductsInternal, inventoryLookupFn, lookupInventoryInternal } from './productRecord';
import {
  selectCatalog,
  selectCategories,
  selectProductDynamicFields,
  selectProductDynamicFieldsPlus,
  selectProductStaticFields,
  selectProductStaticFieldsPlus,
  selectProductsCategoriesMap,
  selectProductsCategoriesMapPlus,
} from './productsSelectors';

// A selector that takes an argument has one of these two as its last input.
export const selectSkuOrId = (_state: RootState, skuOrId: string) => skuOrId;
export const selectSkusOrIds = (_state: RootState, skusOrIds: readonly string[]) => skusOrIds;

/** The product that the current assortment has under a sku, if it can be shown. */
export const selectProduct = (state: RootState, sku: string) =>
  lookupInventoryInternal(
    sku,
    selectProductStaticFields(state),
    selectProductDynamicFields(state),
    selectProductsCategoriesMap(state),
  );

/** A lookup from sku to product; its identity changes only with the catalogue. */
export const selectInventoryLookupFn = createSelector(
  [selectProductStaticFields, selectProductDynamicFields, selectProductsCategoriesMap],
  inventoryLookupFn,
);

/** A selector instance per component, so that `resultEqualityCheck` compares its own list. */
export const makeSelectProductsBySkus = () =>
  createSelector(
    [
      selectProductStaticFields,
      selectProductDynamicFields,
      selectProductsCategoriesMap,
      selectSkusOrIds,
    ],
    (staticFields, dynamicFields, categoriesMap, skus) =>
      getProductsInternal(skus, staticFields, dynamicFields, categoriesMap),
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  );
export const selectProductsBySkus = makeSelectProductsBySkus();

/** Sold-out products count as available: they are shown as such. */
export function selectIsProductUnavailable(state: RootState, sku: string): boolean {
  const staticFields = selectProductStaticFields(state)[sku];
  const dynamicFields = selectProductDynamicFields(state)[sku];
  return !staticFields || !dynamicFields || shouldHideProduct(staticFields, dynamicFields);
}

// Listing the keys of a large map is slow, and the maps arrive one after another.
const countKeys = weakMapMemoize((map: object) => Object.keys(map).length);
const areFilled = (...maps: object[]) => maps.every((map) => countKeys(map) > 0);

export const selectIsInventoryLoaded = createSelector(
  [selectProductStaticFields, selectProductDynamicFields, selectProductsCategoriesMap],
  areFilled,
);
const selectIsPlusInventoryLoaded = createSelector(
  [selectProductStaticFieldsPlus, selectProductDynamicFieldsPlus, selectProductsCategoriesMapPlus],
  areFilled,
);
export const selectIsInventoryLoadedWithPlus = (state: RootState, withPlus = false) =>
  selectIsInventoryLoaded(state) && (!withPlus || selectIsPlusInventoryLoaded(state));

export const selectInventorySize = (state: RootState) =>
  countKeys(selectProductStaticFields(state));

export const selectCategoryIds = createSelector(selectCategories, (categories) =>
  categories.map(({ id }) => id),
);

/** The three featured categories, and the others. */
export const selectExploreTabScreenCategories = createSelector(
  selectCategories,
  (categories): [featured: CategorySummary[], others: CategorySummary[]] => [
    categories.slice(0, 3),
    categories.slice(3),
  ],
);

/** The categories in pairs, as a grid of two rows draws them. */
export const selectGroupedCategories = createSelector(selectCategories, (categories) =>
  categories.flatMap((_, index) => (index % 2 ? [] : [categories.slice(index, index + 2)])),
);

export const selectSkusByCategoryId = createSelector(
  [selectCatalog, selectSkuOrId],
  (catalog, id) => catalog[id]?.subCategory.flatMap(({ products }) => products) ?? [],
);

/** The whole catalogue as a tree with products. */
export const selectInventory = createSelector(
  [selectCategories, selectCatalog, selectProductStaticFields, selectProductDynamicFields],
  (categories, catalog, staticFields, dynamicFields) =>
    updateCatalogWithUpdatedProductFields(
      categories.flatMap(({ id }) => catalog[id] ?? []),
      staticFields,
      dynamicFields,
    ),
);
