import { type PayloadAction, createSlice, isAnyOf, original } from '@reduxjs/toolkit';
import { createOfferThunk } from '@/catalog/createOfferThunk';
import { keepUnchanged } from '@/lib/keepUnchanged';
import { declareAsyncAction } from '@/state/access';
import { updateBundle, withResetActivations } from './bundleActivation';
import type { BundlesState, CartSkuQuantities, HubBundles, UpdatedSku } from './bundleRecords';

interface ActivationUpdate {
  updatedSkus: UpdatedSku[];
  cartSkuQuantities: CartSkuQuantities;
  /** Set to 0 before the update, in the same action, so that subscribers see only the result. */
  resetBundleIds?: string[];
}

export const bundlesLookup = declareAsyncAction<void>('bundles/load', createOfferThunk);

const initialState: BundlesState = {
  hubId: '',
  bundleRewards: {},
  bundleRequirements: {},
  activatedBundles: {},
  secondaryProductBundleRequirements: {},
  bundleLoaded: false,
  isFirstLookupOver: false,
  settings: { pollInterval: 1_200_000 },
};

export const bundlesSlice = createSlice({
  name: 'bundles',
  initialState,
  reducers: {
    /** Leaves `activatedBundles` unchanged; `setActivatedBundles` updates it. */
    setBundles: (state, { payload }: PayloadAction<HubBundles | undefined>) => {
      if (!payload) return undefined;
      const before = original(state) ?? state;
      return keepUnchanged(before, { ...before, ...payload, bundleLoaded: true });
    },
    clearBundlesState: () => initialState,
    setActivatedBundles: (state, { payload }: PayloadAction<ActivationUpdate>) => {
      const before = original(state) ?? state;
      const after = withResetActivations(before, payload.resetBundleIds);
      updateBundle(after, payload.updatedSkus, payload.cartSkuQuantities);
      state.activatedBundles = keepUnchanged(before.activatedBundles, after.activatedBundles);
    },
    clearActivatedBundles: (state) => {
      state.activatedBundles = {};
    },
    setBundleLoaded: (state, { payload }: PayloadAction<boolean>) => {
      state.bundleLoaded = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addMatcher(isAnyOf(bundlesLookup.fulfilled, bundlesLookup.rejected), (state) => {
      state.isFirstLookupOver = true;
    }),
});

export const {
  setBundles,
  clearBundlesState,
  setActivatedBundles,
  clearActivatedBundles,
  setBundleLoaded,
} = bundlesSlice.actions;
