import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';

export const selectCatalogOriginal = (state: RootState) => state.products.catalog;
export const selectCatalogPlus = (state: RootState) => state.products.catalogPlus;
export const selectCategoriesOriginal = (state: RootState) => state.products.categories;
export const selectCategoriesPlus = (state: RootState) => state.products.categoriesPlus;
export const selectProductsCategoriesMapOriginal = (state: RootState) =>
  state.products.productsCategoriesMap;
export const selectProductsCategoriesMapPlus = (state: RootState) =>
  state.products.productsCategoriesMapPlus;
export const selectProductStaticFieldsOriginal = (state: RootState) =>
  state.products.productStaticFields;
export const selectProductStaticFieldsPlus = (state: RootState) =>
  state.products.productStaticFieldsPlus;
export const selectProductDynamicFieldsOriginal = (state: RootState) =>
  state.products.productDynamicFields;
export const selectProductDynamicFieldsPlus = (state: RootState) =>
  state.products.productDynamicFieldsPlus;

/** Reads the copy of the assortment that the customer is in. */
const ofCurrentAssortment =
  <Value>(selectCore: (state: RootState) => Value, selectPlus: (state: RootState) => Value) =>
  (state: RootState): Value =>
    selectIsTovuPlusModeSelected(state) ? selectPlus(state) : selectCore(state);

export const selectCatalog = ofCurrentAssortment(selectCatalogOriginal, selectCatalogPlus);
export const selectCategories = ofCurrentAssortment(selectCategoriesOriginal, selectCategoriesPlus);
export const selectProductsCategoriesMap = ofCurrentAssortment(
  selectProductsCategoriesMapOriginal,
  selectProductsCategoriesMapPlus,
);
export const selectProductStaticFields = ofCurrentAssortment(
  selectProductStaticFieldsOriginal,
  selectProductStaticFieldsPlus,
);
export const selectProductDynamicFields = ofCurrentAssortment(
  selectProductDynamicFieldsOriginal,
  selectProductDynamicFieldsPlus,
);

export const selectIsCatalogueLate = (state: RootState) => state.products.isLate;

const selectPollIntervals = (state: RootState) => state.products.settings.pollInterval;
export const selectPollIntervalStaticFields = (state: RootState) =>
  selectPollIntervals(state).productStaticFields;
export const selectPollIntervalStaticFieldsPlus = (state: RootState) =>
  selectPollIntervals(state).productStaticFieldsPlus;
export const selectPollIntervalDynamicFields = (state: RootState) =>
  selectPollIntervals(state).productDynamicFields;
export const selectPollIntervalDynamicFieldsPlus = (state: RootState) =>
  selectPollIntervals(state).productDynamicFieldsPlus;
