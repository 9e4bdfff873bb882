import { isAnyOf } from '@reduxjs/toolkit';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { fetchProductNames } from '@/api/services/catalog';
import {
  selectInventoryLookupFn,
  selectIsInventoryLoaded,
  selectProduct,
} from '@/catalog/inventorySelectors';
import { selectProductDynamicFields, selectProductStaticFields } from '@/catalog/productsSelectors';
import {
  setProductDynamicFields,
  setProductDynamicFieldsPlus,
  setProductStaticFields,
  setProductStaticFieldsPlus,
  setProductsCategoriesMap,
  setProductsCategoriesMapPlus,
} from '@/catalog/productsSlice';
import { createAppListener } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { incrementIsCartAutoUpdated } from '@/state/session/sessionSlice';
import {
  selectAreBundlesAwaited,
  selectBundleIdBySku,
  selectBundleRewards,
  selectSecondaryProductBundleRequirements,
} from '../bundles/bundleSelectors';
import { bundlesLookup, setBundleLoaded, setBundles } from '../bundles/bundlesSlice';
import { initializeCartSession, setCartServiceState, setVoucherOnCart } from '../cartActions';
import type { AutoUpdatedCartProduct, Cart } from '../cartRecords';
import { selectCart, selectUniqueItemCartSize } from '../cartSelectors';
import { setCart, setCartProductsBeforeAutoUpdate } from '../cartSlice';
import { switchCartToNewAssortmentCartListenerPromise } from '../sync/cartSwap';
import {
  type AdjustmentContext,
  cartVarAdjustQuantitiesForInventory,
  cartVarFilterUnavailableDynamicSkus,
  cartVarFilterUnavailableStaticSkus,
} from '../sync/catalogueAdjustments';
import { storeReturnedUnits } from '../sync/storedCart';

/** Trims the cart to the catalogue and its stock. */
export const productsListener = createAppListener();
const startListeningProductFields = productsListener.startListening;

const isCoreChange = isAnyOf(
  setProductStaticFields,
  setProductDynamicFields,
  setProductsCategoriesMap,
);
const isPlusChange = isAnyOf(
  setProductStaticFieldsPlus,
  setProductDynamicFieldsPlus,
  setProductsCategoriesMapPlus,
);

/** Calls back for each part of the current catalogue that is stored, changed or not. */
export const subscribeToCatalogueRefresh = (callback: () => void): (() => void) =>
  startListeningProductFields({
    predicate: (action, state) =>
      (selectIsTovuPlusModeSelected(state) ? isPlusChange : isCoreChange)(action),
    effect: callback,
  });

/** The trimmed cart, or undefined when nothing needs to change. */
function adjustCart(state: RootState, onRemove: AdjustmentContext['onRemove']): Cart | undefined {
  const isReady =
    selectUniqueItemCartSize(state) &&
    selectIsInventoryLoaded(state) &&
    !selectAreBundlesAwaited(state);
  if (!isReady) return undefined;
  const context: AdjustmentContext = {
    secondaryProductBundleRequirements: selectSecondaryProductBundleRequirements(state),
    getBundleId: (sku) => selectBundleIdBySku(state, sku),
    onRemove,
  };
  const listed = cartVarFilterUnavailableStaticSkus(
    structuredClone(selectCart(state)),
    selectProductStaticFields(state),
    context,
  );
  const priced = cartVarFilterUnavailableDynamicSkus(
    listed.cart,
    selectProductDynamicFields(state),
    context,
  );
  const stocked = cartVarAdjustQuantitiesForInventory(
    priced.cart,
    selectInventoryLookupFn(state),
    selectBundleRewards(state),
    context,
  );
  const hasChanged = listed.hasBeenUpdated || priced.hasBeenUpdated || stocked.hasBeenAdjusted;
  return hasChanged ? stocked.cart : undefined;
}

/** Names from the server, as the new catalogue may lack some products, or else from the catalogue. */
async function findNames(
  cart: Cart,
  getState: () => RootState,
): Promise<(products: Cart) => AutoUpdatedCartProduct[]> {
  const titles = await fetchProductNames(Object.keys(cart));
  return (products) =>
    Object.entries(products).flatMap(([sku, locations]) => {
      const name =
        titles.find((title) => title.sku === sku)?.name ?? selectProduct(getState(), sku)?.name;
      return name ? { name, sku, locations } : [];
    });
}

/** The server's response leaves out what is no longer sold, maybe before the catalogue does. */
startListeningProductFields({
  matcher: isAnyOf(setCartServiceState.fulfilled, setVoucherOnCart.fulfilled),
  effect: async (_action, { dispatch, getState, getOriginalState }) => {
    const cart = selectCart(getState());
    const removed = Object.fromEntries(
      Object.entries(selectCart(getOriginalState())).filter(([sku]) => !cart[sku]),
    );
    if (Object.keys(removed).length === 0) return;
    await storeReturnedUnits(removed, selectIsTovuPlusModeSelected(getState()));
    const addNames = await findNames(removed, getState);
    dispatch(setCartProductsBeforeAutoUpdate(addNames(removed)));
    dispatch(incrementIsCartAutoUpdated());
  },
});

const skipTracking = () => {};

startListeningProductFields({
  // `setBundles` follows each switch of assortment or, while bundles are off, `setBundleLoaded`.
  matcher: isAnyOf(
    isCoreChange,
    isPlusChange,
    setBundles,
    setBundleLoaded,
    // `adjustCart` waits for the first lookup, which may find no bundles or fail.
    bundlesLookup.fulfilled,
    bundlesLookup.rejected,
    initializeCartSession.fulfilled,
  ),
  effect: async (action, { dispatch, getState, cancelActiveListeners, delay }) => {
    LOG.info(
      'Auto adjusting cart from static/dynamic fields or assortment change',
      (action as { type: string }).type,
    );
    const isOfOtherAssortment = selectIsTovuPlusModeSelected(getState())
      ? isCoreChange
      : isPlusChange;
    if (isOfOtherAssortment(action)) return;
    cancelActiveListeners();
    await delay(500);
    await switchCartToNewAssortmentCartListenerPromise;
    if (!adjustCart(getState(), skipTracking)) return;

    const addNames = await findNames(selectCart(getState()), getState);
    // Read again: the cart may have changed during `fetchProductNames`.
    const before = selectCart(getState());
    const removed: Cart = {};
    const adjusted = adjustCart(getState(), (sku, units) => {
      AnalyticsService.trackRemoveFromCart([sku], units);
      (removed[sku] ??= []).push(...units);
    });
    if (!adjusted) return;
    dispatch(setCartProductsBeforeAutoUpdate(addNames(before)));
    dispatch(setCart(adjusted));
    dispatch(incrementIsCartAutoUpdated());
    await storeReturnedUnits(removed, selectIsTovuPlusModeSelected(getState()));
  },
});
