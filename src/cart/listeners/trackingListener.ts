import { type ListenerEffectAPI, type UnknownAction, isAnyOf } from '@reduxjs/toolkit';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { type AppDispatch, createAppListener } from '@/state/access';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { getUpdatedSkus } from '../bundles/addableBundles';
import { recalculateActivatedBundles, setActivatedBundlesAction } from '../bundles/bundleActions';
import { selectActivatedBundles, selectBundleRewardByBundleId } from '../bundles/bundleSelectors';
import { clearActivatedBundles } from '../bundles/bundlesSlice';
import { setCartServiceState, setVoucherOnCart } from '../cartActions';
import type { AdditionMeta } from '../cartRecords';
import { selectCart, selectUniqueItemCartSize } from '../cartSelectors';
import {
  addToCart,
  bulkAddToCart,
  bulkRemoveFromCart,
  clearCart,
  convertZombieSecondarySkusToPrimaryOrRegularSkus,
  removeManualSingleSkuFromCart,
  removeSkuFromCart,
  resetCart,
  setCart,
} from '../cartSlice';

/** Keeps bundles in step with the cart, and tells analytics what the customer added and removed. */
export const trackingListener = createAppListener();

type Api = ListenerEffectAPI<RootState, AppDispatch>;

function onChange<Action extends UnknownAction>(
  matcher: (action: unknown) => action is Action,
  react: (action: Action, api: Api) => void,
): void {
  trackingListener.startListening({
    matcher,
    effect: (action, api) => {
      LOG.info(`${action.type}: track cart changes with analytics services`);
      react(action, api);
    },
  });
}

const wasEmpty = ({ getOriginalState }: Api) => !selectUniqueItemCartSize(getOriginalState());

/** Updates only the bundles of the given units. */
const updateBundlesOf = (
  units: { sku: string; bundleId?: string }[],
  { dispatch, getState }: Api,
): void => {
  const updatedSkus = units.map(({ sku, bundleId }) => getUpdatedSkus(getState(), sku, bundleId));
  dispatch(setActivatedBundlesAction({ updatedSkus }));
};

/** Removing units of a gift product frees stock, so bundles that give it may activate more. */
const findBundlesThatGive = (given: string, state: RootState) =>
  Object.keys(selectActivatedBundles(state)).flatMap((bundleId) => {
    const reward = selectBundleRewardByBundleId(state, bundleId);
    if (!reward?.rewards.gifts.some(({ sku }) => sku === given)) return [];
    return { sku: reward.titleElements.reqs[0]?.sku ?? '', bundleId };
  });

function toSearchAttributes({ searchQueryId, searchResultPosition }: AdditionMeta) {
  return {
    ...(searchQueryId && { 'Search Query Id': searchQueryId }),
    ...(searchResultPosition && { 'Search Result Position': searchResultPosition }),
  };
}

onChange(setCart.match, (_action, { dispatch }) => {
  dispatch(setActivatedBundlesAction());
});

onChange(addToCart.match, ({ payload }, api) => {
  const { sku, location, quantity = 1, meta = {} } = payload;
  // One event for each unit. If the cart was empty before, each also counts as the first addition.
  for (let unit = 0; unit < quantity; unit += 1) {
    updateBundlesOf([{ sku, bundleId: location.bundleId }], api);
    const { trackFirstAddToCart, trackAddToCart } = AnalyticsService;
    for (const track of wasEmpty(api) ? [trackFirstAddToCart, trackAddToCart] : [trackAddToCart]) {
      track([sku], [location], meta.campaignTrackerArgs, toSearchAttributes(meta));
    }
  }
});

onChange(bulkAddToCart.match, ({ payload: { bulkItems, meta } }, api) => {
  api.dispatch(recalculateActivatedBundles());
  const skus = Object.keys(bulkItems);
  const campaign = meta?.campaignTrackerArgs;
  if (skus.length && wasEmpty(api)) {
    AnalyticsService.trackFirstAddToCart(skus, Object.values(bulkItems).flat(), campaign);
  }
  for (const [sku, units] of Object.entries(bulkItems)) {
    for (const unit of units) AnalyticsService.trackAddToCart([sku], [unit], campaign);
  }
});

onChange(removeManualSingleSkuFromCart.match, ({ payload: { sku, location } }, api) => {
  const { bundleId } = location;
  updateBundlesOf([{ sku, bundleId }, ...findBundlesThatGive(sku, api.getState())], api);
  AnalyticsService.trackRemoveFromCart([sku], [location]);
});

onChange(
  convertZombieSecondarySkusToPrimaryOrRegularSkus.match,
  ({ payload: { zombies } }, api) => {
    updateBundlesOf(
      zombies.map(({ sku, newBundleId }) => ({ sku, bundleId: newBundleId })),
      api,
    );
  },
);

onChange(removeSkuFromCart.match, ({ payload: { sku } }, api) => {
  const removed = selectCart(api.getOriginalState())[sku] ?? [];
  const left = removed.map(({ bundleId }) => ({ sku, bundleId }));
  updateBundlesOf([...left, ...findBundlesThatGive(sku, api.getState())], api);
  removed.forEach(() => AnalyticsService.trackRemoveFromCart([sku], removed));
});

onChange(bulkRemoveFromCart.match, ({ payload: { bulkItems } }, { dispatch }) => {
  dispatch(recalculateActivatedBundles());
  for (const [sku, { quantity, bundleId }] of Object.entries(bulkItems)) {
    for (let unit = 0; unit < quantity; unit += 1) {
      AnalyticsService.trackRemoveFromCart([sku], [{ bundleId }]);
    }
  }
});

onChange(clearCart.match, (_action, { dispatch, getOriginalState }) => {
  for (const [sku, units] of Object.entries(selectCart(getOriginalState()))) {
    AnalyticsService.trackRemoveFromCart([sku], units);
  }
  dispatch(clearActivatedBundles());
});

onChange(resetCart.match, (_action, { dispatch }) => {
  dispatch(clearActivatedBundles());
});

onChange(
  isAnyOf(setCartServiceState.fulfilled, setVoucherOnCart.fulfilled),
  (_action, { dispatch }) => {
    dispatch(recalculateActivatedBundles());
  },
);
