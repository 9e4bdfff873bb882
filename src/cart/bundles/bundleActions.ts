import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { parseBundles } from '@/api/parsers/bundles/bundles';
import { selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import type { AppThunk } from '@/state/access';
import { selectCartQuantitiesSkuMapV2 } from '../cartSelectors';
import { getSkus } from './addableBundles';
import type { UpdatedSku } from './bundleRecords';
import { selectBundleRequirements, selectBundleRewards } from './bundleSelectors';
import { clearActivatedBundles, setActivatedBundles, setBundles } from './bundlesSlice';

/** Updates the activations for `updatedSkus`, or for the whole cart without them. */
export const setActivatedBundlesAction =
  ({ updatedSkus }: { updatedSkus?: UpdatedSku[] } = {}): AppThunk =>
  (dispatch, getState) => {
    const cartSkuQuantities = selectCartQuantitiesSkuMapV2(getState());
    dispatch(
      setActivatedBundles({
        updatedSkus: updatedSkus ?? getSkus(getState(), cartSkuQuantities),
        cartSkuQuantities,
      }),
    );
  };

/** Computes every activation afresh, so that none takes its stock from an earlier one. */
export const recalculateActivatedBundles = (): AppThunk => (dispatch) => {
  dispatch(clearActivatedBundles());
  dispatch(setActivatedBundlesAction());
};

/** Stores the hub's bundles; an empty list removes the stored ones. */
export const setBundlesAction =
  (bundles: readonly ServerBundle[]): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const hasStoredBundles = [selectBundleRewards(state), selectBundleRequirements(state)].some(
      (stored) => Object.keys(stored).length > 0,
    );
    if (!bundles.length && !hasStoredBundles) return;
    dispatch(setBundles(parseBundles(bundles, selectInventoryLookupFn(state))));
    dispatch(setActivatedBundlesAction());
  };
