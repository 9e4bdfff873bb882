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
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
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
  /** The latest request; responses to others are ignored. */
  requestId?: string;
  /** A price refresh found the entry expired or failed; mounted lanes then fetch it again. */
  isRefetchDue?: boolean;
}

/** The catalogues of the core and the plus hub side by side; selectors pick the current one. */
export interface ProductsState {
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
  <Field extends keyof ProductsState>(field: Field) =>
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

/** Ignores a response whose entry was cleared meanwhile: it is for another hub or customer. */
function settleSponsored(
  { sponsoredProducts }: ProductsState,
  { arg, requestId }: { arg: { categoryId?: string }; requestId: string },
  outcome: SponsoredProductsEntry,
): void {
  const entry = sponsoredProducts[arg.categoryId ?? ''];
  if (entry?.requestId === requestId) Object.assign(entry, outcome);
}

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
    clearProductsState: () => initialState,
  },
  extraReducers: (builder) => {
    const clearSponsored = (state: ProductsState) => {
      state.sponsoredProducts = {};
    };
    builder
      .addCase(updateHubState, clearSponsored)
      .addCase(updateCurrentAssortment, clearSponsored)
      .addCase(setIsLoggedIn, clearSponsored)
      .addCase(fetchSponsoredProducts.pending, ({ sponsoredProducts }, { meta }) => {
        const { categoryId } = meta.arg;
        if (!categoryId) return;
        const last = sponsoredProducts[categoryId];
        sponsoredProducts[categoryId] = {
          ...last,
          isLoaded: false,
          fetchStatus: 'pending',
          requestId: meta.requestId,
          isRefetchDue: false,
        };
      })
      .addCase(fetchSponsoredProducts.fulfilled, (state, { meta, payload }) => {
        settleSponsored(state, meta, {
          products: payload,
          timestamp: Date.now(),
          isLoaded: true,
          fetchStatus: 'fulfilled',
        });
      })
      .addCase(fetchSponsoredProducts.rejected, (state, { meta }) => {
        settleSponsored(state, meta, { isLoaded: true, fetchStatus: 'rejected' });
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
  clearProductsState,
} = productsSlice.actions;
