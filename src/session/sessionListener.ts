import { isAnyOf } from '@reduxjs/toolkit';
import { clearBundlesState } from '@/cart/bundles/bundlesSlice';
import { setVoucherOnCart } from '@/cart/cartActions';
import { selectCart } from '@/cart/cartSelectors';
import { setCart, setVoucher } from '@/cart/cartSlice';
import { beginCartSwap, endCartSwap } from '@/cart/sync/cartSwap';
import { isRestoreDue, readStoredCart } from '@/cart/sync/storedCart';
import { createAppListener } from '@/state/access';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import {
  selectCurrentAssortment,
  selectDeliveryAddressCountryCode,
  selectHubForAppData,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import {
  selectAssortmentsEnabled,
  selectBundlesEnabled,
  selectCountries,
  selectIsHubIdValid,
  selectSelectedCountry,
} from '@/state/session/sessionSelectors';
import {
  setFeatureFlags,
  setSelectedCountry,
  setShowSuperTovuUnavailableModal,
  updateFeatureFlags,
} from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { fetchInactiveHubConfig } from './hubLookups';
import { fetchCountriesList } from './localeActions';

export const sessionListener = createAppListener();

const { Core, Plus } = AssortmentType;

const flagsChange = isAnyOf(setFeatureFlags, updateFeatureFlags);

/** The next start begins where this one stands. */
sessionListener.startListening({
  matcher: isAnyOf(updateHubState, updateCurrentAssortment, fetchInactiveHubConfig.fulfilled),
  effect: async (_action, { getState }) => {
    const appData = selectHubForAppData(getState());
    LOG.debug('AppData', appData);
    await AppStorage.setAppData(appData);
  },
});

/** Phone sign-in offers the country of the address, until a country was chosen. */
sessionListener.startListening({
  matcher: isAnyOf(updateHubState, fetchCountriesList.fulfilled),
  effect: (_action, { dispatch, getState }) => {
    const countryCode = selectDeliveryAddressCountryCode(getState());
    if (!countryCode || selectSelectedCountry(getState()).isoCode) return;
    const country = selectCountries(getState()).find(({ isoCode }) => isoCode === countryCode);
    if (country) dispatch(setSelectedCountry(country));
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

/** Leaves an assortment that is no longer on offer, with a fresh look at the other one's hub. */
sessionListener.startListening({
  matcher: flagsChange,
  effect: async (_action, { dispatch, getState, getOriginalState }) => {
    const selected = selectCurrentAssortment(getOriginalState());
    const isHubValid = selectIsHubIdValid(getState());
    const offered = selectAssortmentsEnabled(getState());
    const isPlusGone = selected === Plus && !offered.includes(Plus);
    const isCoreGone = selected === Core && offered.includes(Plus) && !offered.includes(Core);
    await dispatch(fetchInactiveHubConfig());

    // Another merge may have switched meanwhile: a second switch would swap the hubs back.
    const isStillSelected = selectCurrentAssortment(getState()) === selected;
    if (!isHubValid || !isStillSelected || !(isPlusGone || isCoreGone)) return;
    if (isPlusGone) dispatch(setShowSuperTovuUnavailableModal(true));
    dispatch(updateCurrentAssortment({ assortmentType: isPlusGone ? Core : Plus }));
  },
});

const hasProducts = (cart: object) => Object.keys(cart).length > 0;

/** Each assortment has its cart; one without takes the current cart over. */
sessionListener.startListening({
  predicate: (action, state, stateBefore) =>
    updateCurrentAssortment.match(action) &&
    selectCurrentAssortment(state) !== selectCurrentAssortment(stateBefore),
  effect: async (_action, { dispatch, getState, cancelActiveListeners, signal }) => {
    // The restore brings the cart of the assortment that is selected by then.
    if (isRestoreDue()) return;
    cancelActiveListeners();
    beginCartSwap();
    const stored = await readStoredCart(selectIsTovuPlusModeSelected(getState()));
    if (signal.aborted) return;
    const cart = hasProducts(stored) ? stored : selectCart(getState());
    dispatch(setCart(cart));
    endCartSwap(cart);
    // Only now: the request takes a while, and the customer goes on in the new cart.
    void dispatch(setVoucherOnCart({ voucher: null }));
    // Until the server answered, the new cart would show the total of the old one.
    dispatch(setVoucher({ voucher: null }));
  },
});
