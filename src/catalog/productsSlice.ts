import { type PayloadAction, createSlice, original } from '@reduxjs/toolkit';
import type {
  CatalogCategory,
  CategorySummary,
  InventoryProduct,
  ProductCategoriesEntry,
  ProductDynamicFields,
  ProductStaticFields,
} from '@/api/parsers/products/productRecords';
import { keepUnchanged } from '@/lib/keepUnchanged';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { mayChangeOffers } from './createOfferThunk';
import {
  fetchSponsoredProducts,
  isSponsoredProductsCacheExpired,
} from './sponsored/fetchSponsoredProducts';

const MINUTE_MS = 60_000;

export interface SponsoredProductsEntry {
  products?: InventoryProduct[];
  /** When the products were last fetched. */
  timestamp?: number;
  isLoaded: boolean;
  fetchStatus: 'pending' | 'fulfilled' | 'rejected';
  /** A price refresh found the entry expired or failed; mounted lanes then fetch it again. */
  isRefetchDue?: boolean;
}

/** The catalogues of the core and the plus hub side by side; selectors pick the current one. */
export interface ProductsState {
  /** The hubs whose catalogues these are; empty for one that is still to be looked up. */
  hubIds: Partial<Record<AssortmentType, string>>;
  catalog: Record<string, CatalogCategory>;
  catalogPlus: Record<string, CatalogCategory>;
  categories: CategorySummary[];
  categoriesPlus: CategorySummary[];
  productsCategoriesMap: Record<string, ProductCategoriesEntry>;
  productsCategoriesMapPlus: Record<string, ProductCategoriesEntry>;
  productStaticFields: Record<string, ProductStaticFields>;
  productStaticFieldsPlus: Record<string, ProductStaticFields>;
  productDynamicFields: Record<string, ProductDynamicFields>;
  productDynamicFieldsPlus: Record<string, ProductDynamicFields>;
  /** The selected catalogue has been missing for longer than anybody looks at a skeleton. */
  isLate: boolean;
  /** By category or campaign. */
  sponsoredProducts: Record<string, SponsoredProductsEntry>;
  settings: {
    /** In milliseconds. */
    pollInterval: {
      productStaticFields: number;
      productDynamicFields: number;
      productStaticFieldsPlus: number;
      productDynamicFieldsPlus: number;
    };
  };
}

const initialState: ProductsState = {
  hubIds: {},
  catalog: {},
  catalogPlus: {},
  categories: [],
  categoriesPlus: [],
  productsCategoriesMap: {},
  productsCategoriesMapPlus: {},
  productStaticFields: {},
  productStaticFieldsPlus: {},
  productDynamicFields: {},
  productDynamicFieldsPlus: {},
  isLate: false,
  sponsoredProducts: {},
  settings: {
    pollInterval: {
      productStaticFields: 20 * MINUTE_MS,
      productDynamicFields: 5 * MINUTE_MS,
      productStaticFieldsPlus: 30 * MINUTE_MS,
      productDynamicFieldsPlus: 30 * MINUTE_MS,
    },
  },
};

const replace =
  <Field extends Exclude<keyof ProductsState, 'isLate'>>(field: Field) =>
  (state: ProductsState, { payload }: PayloadAction<ProductsState[Field]>) => {
    const entries = keepUnchanged((original(state) ?? state)[field], payload);
    // A shallow freeze stops Immer from deep-freezing thousands of products.
    Object.freeze(entries);
    state[field] = entries;
  };

/** Marks entries even when the prices are unchanged, which `replace` hides from subscribers. */
const replaceDynamicFields =
  (field: 'productDynamicFields' | 'productDynamicFieldsPlus') =>
  (state: ProductsState, action: PayloadAction<Record<string, ProductDynamicFields>>) => {
    replace(field)(state, action);
    for (const entry of Object.values(state.sponsoredProducts)) {
      if (entry.fetchStatus === 'pending') continue;
      if (entry.fetchStatus === 'rejected' || isSponsoredProductsCacheExpired(entry.timestamp)) {
        entry.isRefetchDue = true;
      }
    }
  };

export const productsSlice = createSlice({
  name: 'products',
  initialState,
  reducers: {
    setCatalog: replace('catalog'),
    setCatalogPlus: replace('catalogPlus'),
    setCategories: replace('categories'),
    setCategoriesPlus: replace('categoriesPlus'),
    setProductsCategoriesMap: replace('productsCategoriesMap'),
    setProductsCategoriesMapPlus: replace('productsCategoriesMapPlus'),
    setProductStaticFields: replace('productStaticFields'),
    setProductStaticFieldsPlus: replace('productStaticFieldsPlus'),
    setProductDynamicFields: replaceDynamicFields('productDynamicFields'),
    setProductDynamicFieldsPlus: replaceDynamicFields('productDynamicFieldsPlus'),
    setIsCatalogueLate: (state, { payload }: PayloadAction<boolean>) => {
      state.isLate = payload;
    },
    clearProductsState: () => initialState,
    /** Another hub's catalogue starts empty: its prices, stock and currency are its own. */
    openCatalogue: (
      state,
      { payload }: PayloadAction<{ assortmentType: AssortmentType; hubId: string }>,
    ) => {
      const { assortmentType, hubId } = payload;
      const previous = state.hubIds[assortmentType];
      if (previous === hubId) return;
      state.hubIds[assortmentType] = hubId;
      if (previous === undefined) return;
      const { catalog, categories } = initialState;
      Object.assign(
        state,
        assortmentType === AssortmentType.Plus
          ? {
              catalogPlus: catalog,
              categoriesPlus: categories,
              productsCategoriesMapPlus: {},
              productStaticFieldsPlus: {},
              productDynamicFieldsPlus: {},
            }
          : {
              catalog,
              categories,
              productsCategoriesMap: {},
              productStaticFields: {},
              productDynamicFields: {},
            },
      );
    },
  },
  extraReducers: (builder) => {
    const update = (
      { sponsoredProducts }: ProductsState,
      { categoryId = '' }: { categoryId?: string },
      outcome: SponsoredProductsEntry,
    ) => {
      sponsoredProducts[categoryId] = { ...sponsoredProducts[categoryId], ...outcome };
    };
    builder
      .addCase(fetchSponsoredProducts.pending, (state, { meta }) =>
        update(state, meta.arg, { isLoaded: false, fetchStatus: 'pending', isRefetchDue: false }),
      )
      .addCase(fetchSponsoredProducts.fulfilled, (state, { meta, payload }) =>
        update(state, meta.arg, {
          products: payload,
          timestamp: Date.now(),
          isLoaded: true,
          fetchStatus: 'fulfilled',
        }),
      )
      .addCase(fetchSponsoredProducts.rejected, (state, { meta }) =>
        update(state, meta.arg, { isLoaded: true, fetchStatus: 'rejected' }),
      )
      .addMatcher(mayChangeOffers, (state) => {
        state.sponsoredProducts = {};
      });
  },
});

export const {
  setCatalog,
  setCatalogPlus,
  setCategories,
  setCategoriesPlus,
  setProductsCategoriesMap,
  setProductsCategoriesMapPlus,
  setProductStaticFields,
  setProductStaticFieldsPlus,
  setProductDynamicFields,
  setProductDynamicFieldsPlus,
  setIsCatalogueLate,
  clearProductsState,
  openCatalogue,
} = productsSlice.actions;
