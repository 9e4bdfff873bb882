import { isAnyOf } from '@reduxjs/toolkit';
import { clearBundlesState } from '@/cart/bundles/bundlesSlice';
import { selectCart } from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import { beginCartSwap, endCartSwap } from '@/cart/sync/cartSwap';
import {
  isRestoreDue,
  readStoredCart,
  storeCarts,
  switchStoredCarts,
} from '@/cart/sync/storedCart';
import { isVoucherLeft, switchCarts } from '@/cart/sync/switchCarts';
import { updateVoucher } from '@/cart/vouchers/nextVoucher';
import { createAppListener } from '@/state/access';
import { chooseAssortment, otherAssortment } from '@/state/hub/chooseAssortment';
import {
  selectChosenAssortment,
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectHasCoordinates,
  selectHubForAppData,
  selectHubId,
  selectIsHubHeld,
  selectIsOtherAssortmentServed,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import {
  hasMoved,
  releaseHub,
  updateCurrentAssortment,
  updateHubState,
} from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { AssortmentType } from '@/state/schemaEnums.generated';
import {
  selectAssortmentsEnabled,
  selectBundlesEnabled,
  selectIsHubIdValid,
} from '@/state/session/sessionSelectors';
import {
  endSession,
  setFeatureFlags,
  setShowSuperTovuUnavailableModal,
  updateFeatureFlags,
} from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { CONFIG } from './ConfigurationService';
import { fetchInactiveHubConfig } from './hubLookups';
import { closeSession } from './logOutUser';

export const sessionListener = createAppListener();

const { Core } = AssortmentType;

const isHubAction = isAnyOf(updateHubState, updateCurrentAssortment);
const flagsChange = isAnyOf(setFeatureFlags, updateFeatureFlags);

/** Persists the hub state for the next start. */
sessionListener.startListening({
  matcher: isAnyOf(updateHubState, updateCurrentAssortment, fetchInactiveHubConfig.fulfilled),
  effect: async (_action, { getState }) => {
    const appData = selectHubForAppData(getState());
    LOG.debug('AppData', appData);
    await AppStorage.setAppData(appData);
  },
});

sessionListener.startListening({
  matcher: flagsChange,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    if (selectBundlesEnabled(getOriginalState()) && !selectBundlesEnabled(getState())) {
      dispatch(clearBundlesState());
    }
  },
});

/** Says that the address has no SuperTovu any more, unless the customer has only returned to Tovu. */
sessionListener.startListening({
  actionCreator: updateHubState,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const current = selectCurrentAssortment(getState());
    if (current === selectCurrentAssortment(getOriginalState())) return;
    const isPlusMissing = current === Core && selectChosenAssortment(getState()) !== Core;
    dispatch(setShowSuperTovuUnavailableModal(isPlusMissing));
  },
});

/** A move has reset the inactive hub, so it is looked up for the new address. */
sessionListener.startListening({
  actionCreator: updateHubState,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const before = getOriginalState();
    if (
      selectHasCoordinates(before) &&
      selectIsOtherAssortmentServed(getState()) &&
      hasMoved(selectDeliveryAddress(before), selectDeliveryAddress(getState()))
    ) {
      void dispatch(fetchInactiveHubConfig());
    }
  },
});

/**
 * Refreshes the inactive hub, then switches away from an assortment that the flags disable: if need be,
 * once the order that the customer is in the middle of is through.
 */
sessionListener.startListening({
  matcher: isAnyOf(flagsChange, releaseHub),
  effect: async (action, { dispatch, getState, getOriginalState }) => {
    const selected = selectCurrentAssortment(getOriginalState());
    // The defaults, or the settings of the previous address, say nothing about this hub.
    const canForce = selectIsHubIdValid(getState()) && !CONFIG.lacksHubSettings();
    const offered = selectAssortmentsEnabled(getState());
    if (releaseHub.match(action) && offered.includes(selected)) return;
    await dispatch(fetchInactiveHubConfig());

    // Another merge may have switched meanwhile: a second switch would swap the hubs back.
    if (!canForce || selectCurrentAssortment(getState()) !== selected) return;
    if (selectIsHubHeld(getState())) return;
    const chosen = selectChosenAssortment(getState());
    if (chosen !== selected && !offered.includes(chosen)) {
      dispatch(updateCurrentAssortment({ assortmentType: selected }));
    }
    const other = otherAssortment(selected);
    const hasOther =
      selectIsOtherAssortmentServed(getState()) &&
      // Core is also where a customer goes who is offered nothing.
      (other === Core || offered.includes(other));
    const wanted = chooseAssortment(selected, {
      [selected]: offered.includes(selected) || null,
      [other]: hasOther || null,
    });
    if (!wanted || wanted === selected) return;
    if (wanted === Core) dispatch(setShowSuperTovuUnavailableModal(true));
    dispatch(updateCurrentAssortment({ assortmentType: wanted }));
  },
});

sessionListener.startListening({
  actionCreator: endSession,
  effect: () => closeSession(),
});

/** Opens the new assortment's cart; `switchCarts` has the rules. */
sessionListener.startListening({
  predicate: (action, state, stateBefore) =>
    isHubAction(action) && selectCurrentAssortment(state) !== selectCurrentAssortment(stateBefore),
  effect: async (action, api) => {
    const { dispatch, getState, getOriginalState, cancelActiveListeners, signal } = api;
    const isPlus = selectIsTovuPlusModeSelected(getState());
    const isByCustomer = updateCurrentAssortment.match(action);
    // The pending restore will load the cart of whichever assortment is selected by then.
    if (isRestoreDue()) {
      // Without a hub before, this is no switch: the app has only read which assortment was open.
      if (!selectHubId(getOriginalState())) return;
      const voucher = await switchStoredCarts(isPlus, isByCustomer);
      if (voucher) dispatch(updateVoucher({ type: 'left', isPlus: !isPlus, voucher }));
      return;
    }
    cancelActiveListeners();
    const isDue = beginCartSwap(isPlus);
    const waiting = await readStoredCart(isPlus);
    if (signal.aborted) return;
    if (!isDue) return endCartSwap(selectCart(getState()));
    const before = { open: selectCart(getState()), waiting };
    const carts = switchCarts(before, isByCustomer);
    storeCarts(carts, isPlus);
    dispatch(setCart(carts.open));
    endCartSwap(selectCart(getState()));
    if (isVoucherLeft(before, carts)) dispatch(updateVoucher({ type: 'left', isPlus: !isPlus }));
    dispatch(updateVoucher({ type: 'opened' }));
  },
});
