import { isAnyOf } from '@reduxjs/toolkit';
import { openCatalogue } from '@/catalog/productsSlice';
import { setCheckoutStoreStatus } from '@/checkout/state/checkoutActions';
import { createAppListener } from '@/state/access';
import {
  selectChosenAssortment,
  selectCurrentAssortment,
  selectHubId,
  selectHubIdOf,
} from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { incrementIsHubUpdated, setIsHubIdValid } from '@/state/session/sessionSlice';
import { fetchHubEta, fetchInactiveHubConfig } from './hubLookups';
import { validateAndUpdateHubData } from './validateHub';

export const hubStateListener = createAppListener();

const isHubAction = isAnyOf(updateHubState, updateCurrentAssortment);

/** When a hub is set: marks it valid, fetches its delivery estimate and counts the change. */
hubStateListener.startListening({
  matcher: isHubAction,
  effect: ({ payload = {} }, { dispatch, getState, getOriginalState }) => {
    const setsHub = 'assortmentType' in payload ? payload.assortmentType : payload.hubId;
    if (!setsHub) return;
    const hasChanged = selectHubId(getState()) !== selectHubId(getOriginalState());
    dispatch(setIsHubIdValid(true));
    void dispatch(fetchHubEta());
    if (hasChanged) dispatch(incrementIsHubUpdated());
    // The selected assortment's hub is not known yet, only that of the other one.
    if (!selectHubId(getState())) void dispatch(validateAndUpdateHubData());
  },
});

/** Before the next render, so that no price is shown in another hub's currency. */
hubStateListener.startListening({
  matcher: isAnyOf(isHubAction, fetchInactiveHubConfig.fulfilled),
  effect: (_action, { dispatch, getState }) => {
    const state = getState();
    for (const assortmentType of Object.values(AssortmentType)) {
      const hubId = selectHubIdOf(state, assortmentType);
      // The other hub may turn out to be the same one after a move.
      const isKnown = hubId || assortmentType === selectCurrentAssortment(state);
      if (isKnown) dispatch(openCatalogue({ assortmentType, hubId }));
    }
  },
});

/** What the customer chose delivers again. */
hubStateListener.startListening({
  actionCreator: fetchInactiveHubConfig.fulfilled,
  effect: ({ payload }, { dispatch, getState }) => {
    const isAwaited = selectChosenAssortment(getState()) !== selectCurrentAssortment(getState());
    if (isAwaited && payload.hubId) void dispatch(validateAndUpdateHubData());
  },
});

/** The checkout can be the first to learn that the store has closed. */
hubStateListener.startListening({
  actionCreator: setCheckoutStoreStatus,
  effect: (_action, { dispatch }) => void dispatch(fetchHubEta()),
});
