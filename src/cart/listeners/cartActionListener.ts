import { isAnyOf } from '@reduxjs/toolkit';
import { createAppListener } from '@/state/access';
import { LOG } from '@/state/log/logger';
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
  resetCartStateWithNoEffect,
  setCart,
  setCartErrorVisibility,
  setCartLoading,
  setVoucher,
} from '../cartSlice';
import {
  selectCartErrorsVisibility,
  selectIsCartServiceValidationNeeded,
  selectPendingVoucherRequest,
  selectStorableVoucher,
} from '../vouchers/cartVoucherSelectors';
import { updateVoucher } from '../vouchers/nextVoucher';

/** Keeps the server's cart in step while a voucher applies. */
export const cartActionListenerMiddleware = createAppListener();
const startListeningCartAction = cartActionListenerMiddleware.startListening;

/** How long the customer's changes must pause before the cart is sent. */
const SYNC_DEBOUNCE_MS = 500;

startListeningCartAction({
  matcher: isAnyOf(
    addToCart,
    removeManualSingleSkuFromCart,
    removeSkuFromCart,
    clearCart,
    setCart,
    bulkAddToCart,
    bulkRemoveFromCart,
    initializeCartSession.fulfilled,
    resetCart,
    setVoucher,
  ),
  effect: async (_action, { dispatch, getState, cancelActiveListeners, delay }) => {
    if (selectCartErrorsVisibility(getState())) dispatch(setCartErrorVisibility(false));
    const isDue =
      selectIsCartServiceValidationNeeded(getState()) || selectPendingVoucherRequest(getState());
    if (!isDue || !selectUniqueItemCartSize(getState())) return;
    dispatch(setCartLoading(true));
    cancelActiveListeners();
    await delay(SYNC_DEBOUNCE_MS);

    const state = getState();
    const waiting = selectPendingVoucherRequest(state);
    if (waiting) void dispatch(setVoucherOnCart({ voucher: waiting.voucher ?? null }));
    else if (selectIsCartServiceValidationNeeded(state))
      void dispatch(setCartServiceState(selectCart(state)));
    // The voucher was removed during the debounce, so local prices apply again.
    else dispatch(setCartLoading(false));
  },
});

/** The assortment may have changed at the start, before it was known whose vouchers may return. */
startListeningCartAction({
  actionCreator: initializeCartSession.fulfilled,
  effect: (_action, { dispatch }) => dispatch(updateVoucher({ type: 'opened' })),
});

const isRequest = isAnyOf(setCartServiceState.pending, setVoucherOnCart.pending);
const isResponse = isAnyOf(setCartServiceState.fulfilled, setVoucherOnCart.fulfilled);
const isFailure = isAnyOf(setCartServiceState.rejected, setVoucherOnCart.rejected);

startListeningCartAction({
  matcher: isAnyOf(setVoucher, isRequest, isResponse, isFailure),
  effect: (_action, { getState }) =>
    void AppStorage.setCartVoucher(selectStorableVoucher(getState())),
});

startListeningCartAction({
  matcher: isRequest,
  effect: ({ type }, { getState }) => {
    const version = selectCartVersion(getState());
    LOG.info(`${type}: save cart version to storage`);
    if (version) void AppStorage.setCartVersion(version);
    LOG.info(`Calling cart service with new version: ${version}`);
  },
});

/** Resets the slice when the last unit is removed. */
startListeningCartAction({
  matcher: isAnyOf(removeManualSingleSkuFromCart, removeSkuFromCart, bulkRemoveFromCart, resetCart),
  effect: (_action, { dispatch, getState }) => {
    if (!selectUniqueItemCartSize(getState())) dispatch(resetCartStateWithNoEffect());
  },
});

startListeningCartAction({
  actionCreator: setVoucherOnCart.pending,
  effect: (_action, { dispatch }) => {
    dispatch(setCartErrorVisibility(false));
  },
});

startListeningCartAction({
  matcher: isResponse,
  effect: ({ payload }, { getState }) => {
    LOG.info(
      `Cart service call successful with version: ${payload.version}, expected version: ${selectCartVersion(getState())}`,
    );
  },
});

startListeningCartAction({
  matcher: isFailure,
  effect: ({ error }, { getState }) => {
    LOG.error(
      `Cart service call failed with version:${selectCartVersion(getState())} error: ${error.message}`,
    );
  },
});
