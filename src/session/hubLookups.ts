import {
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
} from '@/api/services/hub';
import { clearCart } from '@/cart/cartSlice';
import type { AppThunk } from '@/state/access';
import {
  selectAddressCoordinates,
  selectCurrentAssortment,
  selectHubForAppData,
  selectIsTovuCoreModeSelected,
} from '@/state/hub/hubSelectors';
import { hubEtaLookup, inactiveHubLookup, updateHubState } from '@/state/hub/hubSlice';
import type { HubEta, InactiveHub } from '@/state/hub/hubTypes';
import type { RootState } from '@/state/rootState';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import { setIsHubIdValid } from '@/state/session/sessionSlice';
import { validateAndUpdateHubData } from './validateHub';

/** The assortment and coordinates that a lookup's response depends on. */
function lookupKey(state: RootState): string {
  const { lat, lng } = selectAddressCoordinates(state);
  return [selectCurrentAssortment(state), lat, lng].join(' ');
}

/** A response that arrives after an address or assortment change describes the wrong hub. */
const isOutdated = (stateAtRequest: RootState, now: RootState): boolean =>
  lookupKey(stateAtRequest) !== lookupKey(now);

/** Repeats the hub validation of start-up, for a hub that is unknown or whose lookup failed. */
export const refreshCurrentHub = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stateAtRequest = getState();
  const known = selectHubForAppData(stateAtRequest);
  const { isHubIdValid, isHubChanged, hubState } = await validateAndUpdateHubData(
    known,
    known.deliveryAddress,
  );
  if (isOutdated(stateAtRequest, getState())) return;
  if (!isHubIdValid) dispatch(setIsHubIdValid(false));
  if (!hubState.hubState) return;
  // These two may have changed during the request.
  dispatch(updateHubState({ ...hubState, deliveryAddress: undefined, inactiveHub: undefined }));
  if (isHubChanged && known.hubId) dispatch(clearCart());
};

/** Opening hours, opening state and delivery estimate of the hub that serves the address. */
export const fetchHubEta = hubEtaLookup.implement(
  async (_: void, { getState }): Promise<HubEta | null> => {
    const stateAtRequest = getState();
    const { lat, lng } = selectAddressCoordinates(stateAtRequest);
    const assortment = selectIsTovuCoreModeSelected(stateAtRequest) ? 'core' : 'plus';
    const { data } = await fetchHubEtaByCoordinatesFromHubConfig(lat, lng, assortment);
    if (!data || isOutdated(stateAtRequest, getState()))
      throw new Error('Hub Eta could not be fetched');
    return data.hubByCoordinates;
  },
);

/** The hub of the other assortment, so that a switch to it needs no lookup. */
export const fetchInactiveHubConfig = inactiveHubLookup.implement(
  async (_: void, { getState }): Promise<InactiveHub> => {
    const stateAtRequest = getState();
    const { lat, lng } = selectAddressCoordinates(stateAtRequest);
    const assortment = selectIsTovuCoreModeSelected(stateAtRequest) ? 'plus' : 'core';
    const { data } = await fetchHubByCoordinatesFromHubConfig2(lat, lng, assortment);
    if (!data || isOutdated(stateAtRequest, getState())) {
      throw new Error('Inactive Hub Config could not be fetched');
    }
    const hub = data.hubByCoordinates;
    return {
      hubId: hub?.id ?? '',
      deliveryConfiguration: hub?.deliveryConfiguration ?? {},
      timeZone: hub?.timeZone ?? undefined,
    };
  },
  { condition: (_, { getState }) => 'tovuPlusV1' in selectFeatureFlags(getState()) },
);
