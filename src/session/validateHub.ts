import type { HubData } from '@/api/services/hub';
import { clearCart } from '@/cart/cartSlice';
import { isRestoreDue } from '@/cart/sync/storedCart';
import { isEqual } from '@/lib/keepUnchanged';
import type { AppThunk } from '@/state/access';
import { createHubLookupThunk } from '@/state/hub/createHubThunk';
import {
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectHasCoordinates,
  selectHubId,
  selectHubIdOf,
  selectHubState,
  selectIsHubHeld,
} from '@/state/hub/hubSelectors';
import { type HubSliceState, type HubStateUpdate, updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { selectIsHubIdValid } from '@/state/session/sessionSelectors';
import { setIsHubIdValid } from '@/state/session/sessionSlice';
import { toHubState } from './addressConversions';
import { findHubFor } from './hubLookups';

/**
 * Asks which hub serves the address now, and moves to it: delivery areas change between runs and while
 * the app runs. After a failure everything stays as it is stored.
 */
export const validateAndUpdateHubData = createHubLookupThunk(
  'hub/validateAndUpdateHubData',
  async (_: void, { dispatch, getState }) => {
    const state = getState();
    if (!selectHasCoordinates(state)) {
      // After the deletion of an account the hub is left, but nothing can be delivered.
      if (selectHubId(state)) dispatch(setIsHubIdValid(false));
      return;
    }
    dispatch(followHub(await findHubFor(selectDeliveryAddress(state), state)));
  },
);

const followHub =
  (hubData: HubData): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const hubId = hubData.hubByCoordinates?.id;
    const isSame =
      hubId === selectHubId(state) && hubData.assortment === selectCurrentAssortment(state);
    // The order's own validation says whether it can still be delivered. `useHubCheck` asks again.
    if (selectIsHubHeld(state) && !isSame) return;
    if (!hubId) {
      LOG.info(`the deliveryAddress is not inside the hub ${selectHubId(state)} anymore`);
      dispatch(setIsHubIdValid(false));
      return;
    }

    const knownId = selectHubIdOf(state, hubData.assortment);
    const isReplaced = knownId !== '' && knownId !== hubId;
    if (isReplaced) {
      LOG.info(`Hub Id ${knownId} has changed to ${hubId} for the deliveryAddress`);
    }
    const isFirstLookup = !selectHubState(state);
    // Without `hubId`, an update of the current hub starts no other request.
    const isCurrent = !isFirstLookup && selectIsHubIdValid(state) && isSame;
    const { assortment, ...found } = toHubState(hubData, selectDeliveryAddress(state));
    if (isCurrent && isKnown(found, state.hub)) return;
    dispatch(updateHubState({ ...found, assortment, hubId: isCurrent ? undefined : hubId }));
    // The stored cart was filled for the other hub. One that the customer already sees is corrected to
    // the new catalogue instead, which home announces.
    if (isReplaced && isRestoreDue()) dispatch(clearCart());
  };

const isKnown = (found: HubStateUpdate, hub: HubSliceState): boolean =>
  Object.entries(found).every(
    ([field, value]) => !value || isEqual(value, hub[field as keyof HubSliceState]),
  );
