import { isAnyOf } from '@reduxjs/toolkit';
import { createAppListener } from '@/state/access';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import {
  incrementIsAddressUpdated,
  updateCurrentAssortment,
  updateHubState,
} from '@/state/hub/hubSlice';
import { incrementIsHubUpdated, setIsHubIdValid } from '@/state/session/sessionSlice';
import { fetchHubEta } from './hubLookups';

export const hubStateListener = createAppListener();

const namesHub = isAnyOf(updateHubState, updateCurrentAssortment);

/** Another hub serves the customer: it is valid, and its estimate is due. */
hubStateListener.startListening({
  matcher: namesHub,
  effect: ({ payload = {} }, { dispatch, getState, getOriginalState }) => {
    const isNamed = 'assortmentType' in payload ? payload.assortmentType : payload.hubId;
    if (!isNamed) return;
    const hasChanged = selectHubId(getState()) !== selectHubId(getOriginalState());
    dispatch(setIsHubIdValid(true));
    void dispatch(fetchHubEta());
    if (hasChanged) dispatch(incrementIsHubUpdated());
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
