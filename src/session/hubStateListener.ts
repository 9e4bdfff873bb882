import { isAnyOf } from '@reduxjs/toolkit';
import { setCheckoutStoreStatus } from '@/checkout/state/checkoutActions';
import { createAppListener } from '@/state/access';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import {
  incrementIsAddressUpdated,
  updateCurrentAssortment,
  updateHubState,
} from '@/state/hub/hubSlice';
import { incrementIsHubUpdated, setIsHubIdValid } from '@/state/session/sessionSlice';
import { fetchHubEta, refreshCurrentHub } from './hubLookups';

export const hubStateListener = createAppListener();

const isHubAction = isAnyOf(updateHubState, updateCurrentAssortment);

/**
 * When a hub is set: marks it valid, fetches its delivery estimate and counts the change. Set for the
 * other assortment, or by a switch before the inactive hub was known, it leaves none selected.
 */
hubStateListener.startListening({
  matcher: isHubAction,
  effect: ({ payload = {} }, { dispatch, getState, getOriginalState }) => {
    const setsHub = 'assortmentType' in payload ? payload.assortmentType : payload.hubId;
    if (!setsHub) return;
    const hasChanged = selectHubId(getState()) !== selectHubId(getOriginalState());
    dispatch(setIsHubIdValid(true));
    void dispatch(fetchHubEta());
    if (hasChanged) dispatch(incrementIsHubUpdated());
    if (!selectHubId(getState())) void dispatch(refreshCurrentHub());
  },
});

hubStateListener.startListening({
  actionCreator: updateHubState,
  effect: ({ payload }, { dispatch, getState, getOriginalState }) => {
    const address = selectDeliveryAddress(getState()).formattedAddress;
    const addressBefore = selectDeliveryAddress(getOriginalState()).formattedAddress;
    if (payload.hubId && address !== addressBefore) dispatch(incrementIsAddressUpdated());
  },
});

/** The checkout can be the first to learn that the store has closed. */
hubStateListener.startListening({
  actionCreator: setCheckoutStoreStatus,
  effect: (_action, { dispatch }) => void dispatch(fetchHubEta()),
});
