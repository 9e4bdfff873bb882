import { type PayloadAction, createSlice, original } from '@reduxjs/toolkit';
import type { ParsedBundles } from '@/api/parsers/bundles/bundleRecords';
import { keepUnchanged } from '@/lib/keepUnchanged';
import { updateBundle } from './bundleActivation';
import type { BundlesState, CartSkuQuantities, UpdatedSku } from './bundleRecords';

const initialState: BundlesState = {
  bundleRewards: {},
  bundleRequirements: {},
  activatedBundles: {},
  secondaryProductBundleRequirements: {},
  bundleLoaded: false,
  settings: { pollInterval: 1_200_000 },
};

export const bundlesSlice = createSlice({
  name: 'bundles',
  initialState,
  reducers: {
    /** Leaves `activatedBundles` unchanged; `setActivatedBundles` updates it. */
    setBundles: (state, { payload }: PayloadAction<ParsedBundles | undefined>) => {
      if (!payload) return undefined;
      const before = original(state) ?? state;
      return keepUnchanged(before, { ...before, ...payload, bundleLoaded: true });
    },
    clearBundlesState: () => initialState,
    setActivatedBundles: (
      state,
      {
        payload,
      }: PayloadAction<{ updatedSkus: UpdatedSku[]; cartSkuQuantities: CartSkuQuantities }>,
    ) => {
      // Reads the definitions from the original state: drafting each of them is slow.
      const definitions = original(state) ?? state;
      const { activatedBundles } = state;
      updateBundle(
        { ...definitions, activatedBundles },
        payload.updatedSkus,
        payload.cartSkuQuantities,
      );
    },
    clearActivatedBundles: (state) => {
      state.activatedBundles = {};
    },
    setBundleLoaded: (state, { payload }: PayloadAction<boolean>) => {
      state.bundleLoaded = payload;
    },
  },
});

export const {
  setBundles,
  clearBundlesState,
  setActivatedBundles,
  clearActivatedBundles,
  setBundleLoaded,
} = bundlesSlice.actions;
