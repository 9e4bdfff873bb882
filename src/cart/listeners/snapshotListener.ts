import { isAnyOf } from '@reduxjs/toolkit';
import { createAppListener } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { appStateInit, noteCartCorrection } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { initializeCartSession, setCartServiceState, setVoucherOnCart } from '../cartActions';
import { selectCart, selectCartVersion, selectUniqueItemCartSize } from '../cartSelectors';
import {
  addToCart,
  bulkAddToCart,
  bulkRemoveFromCart,
  clearCart,
  removeManualSingleSkuFromCart,
  removeSkuFromCart,
  resetCart,
  setCart,
} from '../cartSlice';
import { expectRestore, isRestoreDue, storeCart, storeCartSoon } from '../sync/storedCart';
import { hasCarriedUnits } from '../sync/switchCarts';
import { updateVoucher } from '../vouchers/nextVoucher';

/**
 * Changes that the app makes by itself. Units that they remove return to the other assortment's cart, if
 * they came from there.
 */
export const isCartCorrection = isAnyOf(
  setCart,
  setCartServiceState.fulfilled,
  setVoucherOnCart.fulfilled,
);

/** Persists the cart on every change. */
export const snapshotListener = createAppListener();

/** Android can restart the app in the same process; the cart is then already in the state. */
snapshotListener.startListening({
  actionCreator: appStateInit.pending,
  effect: (_action, { getState }) => {
    if (!selectCartVersion(getState())) expectRestore();
  },
});

snapshotListener.startListening({
  matcher: isAnyOf(
    setCart,
    addToCart,
    removeManualSingleSkuFromCart,
    removeSkuFromCart,
    bulkAddToCart,
    bulkRemoveFromCart,
    clearCart,
    resetCart,
    setVoucherOnCart.fulfilled,
    setCartServiceState.fulfilled,
  ),
  effect: (action, { dispatch, getState, getOriginalState }) => {
    LOG.info(`${action.type}: save cart changes to storage`);
    const cart = selectCart(getState());
    const isPlus = selectIsTovuPlusModeSelected(getState());
    const isEmpty = !selectUniqueItemCartSize(getState());
    if (clearCart.match(action) || resetCart.match(action)) {
      // Not debounced: the app may restart at once and must not restore the old cart.
      storeCart(cart, isPlus);
    } else if (isRestoreDue()) {
      // Writing before the restore would overwrite the stored cart with the few new units.
      if (!isEmpty) void dispatch(initializeCartSession());
      return;
    } else {
      storeCartSoon(cart, isPlus);
    }
    if (!isEmpty) return;
    const before = getOriginalState();
    const isLeft = isCartCorrection(action) && hasCarriedUnits(selectCart(before));
    dispatch(updateVoucher(isLeft ? { type: 'left', isPlus: !isPlus } : { type: 'lost' }, before));
  },
});

/** Stores which products have left the cart: the customer may open it only after the next start. */
snapshotListener.startListening({
  predicate: (_action, state, previous) =>
    selectUntoldCartCorrection(state) !== selectUntoldCartCorrection(previous),
  effect: (_action, { getState }) =>
    void AppStorage.setUntoldCartCorrection(selectUntoldCartCorrection(getState())),
});

snapshotListener.startListening({
  actionCreator: initializeCartSession.fulfilled,
  effect: async (_action, { dispatch }) => {
    const untold = await AppStorage.getUntoldCartCorrection();
    if (untold) dispatch(noteCartCorrection(untold));
  },
});

/** Persists the merge of the restored cart and the units added before the restore. */
snapshotListener.startListening({
  actionCreator: initializeCartSession.fulfilled,
  effect: ({ payload }, { getState, getOriginalState }) => {
    if (!payload || !selectUniqueItemCartSize(getOriginalState())) return;
    storeCartSoon(selectCart(getState()), selectIsTovuPlusModeSelected(getState()));
  },
});
