import { isAnyOf } from '@reduxjs/toolkit';
import { createAppListener } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { appStateInit } from '@/state/session/sessionSlice';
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
  setVoucher,
} from '../cartSlice';
import { expectRestore, isRestoreDue, storeCart, storeCartSoon } from '../sync/storedCart';

/** Keeps the stored cart as the customer sees it. */
export const snapshotListener = createAppListener();

/** The app may start anew in the same process, and then has the cart already, with its version. */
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
  effect: (action, { dispatch, getState }) => {
    LOG.info(`${action.type}: save cart changes to storage`);
    const cart = selectCart(getState());
    const isPlus = selectIsTovuPlusModeSelected(getState());
    const isEmpty = !selectUniqueItemCartSize(getState());
    if (clearCart.match(action)) {
      // The next start must not find it again, and may be a moment away.
      storeCart(cart, isPlus);
    } else if (isRestoreDue()) {
      // Written now, the few units since the start would replace the whole cart.
      if (!isEmpty) void dispatch(initializeCartSession());
      return;
    } else {
      storeCartSoon(cart, isPlus);
    }
    if (isEmpty) {
      void AppStorage.setCartVoucher();
      dispatch(setVoucher({ voucher: null }));
    }
  },
});

/** What was added before the stored cart came back is part of it now. */
snapshotListener.startListening({
  actionCreator: initializeCartSession.fulfilled,
  effect: ({ payload }, { getState, getOriginalState }) => {
    if (!payload || !selectUniqueItemCartSize(getOriginalState())) return;
    storeCartSoon(selectCart(getState()), selectIsTovuPlusModeSelected(getState()));
  },
});
