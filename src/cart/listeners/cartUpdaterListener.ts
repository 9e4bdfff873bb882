import { isAnyOf } from '@reduxjs/toolkit';
import { selectProduct } from '@/catalog/inventorySelectors';
import { isEqual } from '@/lib/keepUnchanged';
import { createAppListener } from '@/state/access';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import {
  selectActivatedBundles,
  selectBundleRequirements,
  selectBundleRewardByBundleId,
  selectBundleRewards,
  selectIsBundlesLoaded,
} from '../bundles/bundleSelectors';
import { setActivatedBundles, setBundles } from '../bundles/bundlesSlice';
import { addBundleIdsToPrimarySkus, removeStaleBundleIds } from '../bundles/bundleTags';
import { initializeCartSession } from '../cartActions';
import type { CartRemovals } from '../cartRecords';
import { selectCart, selectCartSkuQuantity } from '../cartSelectors';
import { bulkRemoveFromCart, setCart } from '../cartSlice';

/** Keeps the cart in line with the bundles. */
export const cartUpdaterListener = createAppListener();

/** The units to remove so that bought units plus gifts fit the stock and the order limit. */
function findUnitsInTheWayOfGifts(state: RootState): CartRemovals {
  const removals: CartRemovals = {};
  for (const [bundleId, { quantity: activations }] of Object.entries(
    selectActivatedBundles(state),
  )) {
    for (const gift of selectBundleRewardByBundleId(state, bundleId)?.rewards.gifts ?? []) {
      const product = selectProduct(state, gift.sku);
      if (!product) {
        LOG.warn(
          `bundleListenerMiddleWare setActivatedBundles listener missing product for sku ${gift.sku}`,
        );
        continue;
      }
      const { quantity: stock, maxQuantitySold } = product;
      const units = selectCartSkuQuantity(state, gift.sku);
      const total = units + activations * gift.quantity;
      const limit = maxQuantitySold && total > maxQuantitySold ? maxQuantitySold : stock;
      // Gifts alone may exceed the limit, so remove no more units than the cart has.
      const quantity = Math.min(total - (limit ?? total), units);
      if (quantity > 0) removals[gift.sku] = { quantity, bundleId };
    }
  }
  return removals;
}

cartUpdaterListener.startListening({
  actionCreator: setActivatedBundles,
  effect: (_action, { dispatch, getState }) => {
    const bulkItems = findUnitsInTheWayOfGifts(getState());
    if (Object.keys(bulkItems).length) dispatch(bulkRemoveFromCart({ bulkItems }));
  },
});

/** Retags the units when the bundles or the restored cart arrive, in either order. */
cartUpdaterListener.startListening({
  matcher: isAnyOf(setBundles, initializeCartSession.fulfilled),
  effect: (_action, { dispatch, getState }) => {
    const state = getState();
    if (!selectIsBundlesLoaded(state)) return;
    const cart = selectCart(state);
    const retagged = addBundleIdsToPrimarySkus(
      removeStaleBundleIds(cart, selectBundleRewards(state)),
      selectBundleRequirements(state),
    );
    // Dispatched even when nothing changed, so that the server checks the voucher again.
    dispatch(setCart(isEqual(cart, retagged) ? cart : retagged));
  },
});
