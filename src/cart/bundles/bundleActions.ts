import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { parseBundles } from '@/api/parsers/bundles/bundles';
import { fetchBundles } from '@/api/services/catalog';
import { selectInventoryLookupFn, selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import type { AppThunk } from '@/state/access';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectBundlesEnabled } from '@/state/session/sessionSelectors';
import { selectCartQuantitiesSkuMapV2 } from '../cartSelectors';
import { getSkus } from './addableBundles';
import { withResetActivations } from './bundleActivation';
import type { UpdatedSku } from './bundleRecords';
import {
  selectActivatedBundles,
  selectBundleRequirements,
  selectBundleRewards,
} from './bundleSelectors';
import { bundlesLookup, setActivatedBundles, setBundles } from './bundlesSlice';

/** Updates every bundle of the cart in one action, starting from 0 for `resetBundleIds`. */
const updateWholeCart =
  (resetBundleIds: string[]): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const cartSkuQuantities = selectCartQuantitiesSkuMapV2(state);
    // Reset activations must not count against the stock that `getSkus` reads.
    const bundles = withResetActivations(state.bundles, resetBundleIds);
    const updatedSkus = getSkus({ ...state, bundles }, cartSkuQuantities);
    dispatch(setActivatedBundles({ updatedSkus, cartSkuQuantities, resetBundleIds }));
  };

/**
 * Updates the activations for `updatedSkus`. Without them it updates the whole cart, and sets to 0
 * every bundle that no unit is tagged with any more.
 */
export const setActivatedBundlesAction =
  ({ updatedSkus }: { updatedSkus?: UpdatedSku[] } = {}): AppThunk =>
  (dispatch, getState) => {
    const cartSkuQuantities = selectCartQuantitiesSkuMapV2(getState());
    if (updatedSkus) {
      dispatch(setActivatedBundles({ updatedSkus, cartSkuQuantities }));
      return;
    }
    const tagged = new Set(Object.values(cartSkuQuantities).flatMap(Object.keys));
    const activated = Object.keys(selectActivatedBundles(getState()));
    dispatch(updateWholeCart(activated.filter((bundleId) => !tagged.has(bundleId))));
  };

/** Recomputes every activation from 0, so that earlier activations reserve no stock. */
export const recalculateActivatedBundles = (): AppThunk => (dispatch, getState) => {
  dispatch(updateWholeCart(Object.keys(selectActivatedBundles(getState()))));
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
    const parsed = parseBundles(bundles, selectInventoryLookupFn(state));
    dispatch(setBundles({ ...parsed, hubId: selectHubId(state) }));
    dispatch(setActivatedBundlesAction());
  };

const selectCanLoadBundles = (state: RootState): boolean =>
  selectBundlesEnabled(state) &&
  Boolean(selectHubId(state) && selectTimeZone(state)) &&
  selectIsInventoryLoaded(state);

/** Fetches the hub's bundles for this customer. After a failure, those fetched before stay. */
export const loadBundles = bundlesLookup.implement(
  async (_, { dispatch, getState }) => {
    const hubId = selectHubId(getState());
    const request = fetchBundles(hubId, selectTimeZone(getState()) ?? '');
    const bundles = await request.catch((error: unknown) => {
      // The discounts of another hub would make the cart look cheaper than it is.
      if (getState().bundles.hubId !== hubId) dispatch(setBundlesAction([]));
      throw error;
    });
    // The feature flags may have switched bundles off during the request.
    if (selectCanLoadBundles(getState())) dispatch(setBundlesAction(bundles));
  },
  { condition: (_, { getState }) => selectCanLoadBundles(getState()) },
);
