import {
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
} from '@/api/services/hub';
import {
  selectAddressCoordinates,
  selectCurrentAssortment,
  selectIsTovuCoreModeSelected,
} from '@/state/hub/hubSelectors';
import { hubEtaLookup, inactiveHubLookup } from '@/state/hub/hubSlice';
import type { HubEta, InactiveHub } from '@/state/hub/hubTypes';
import type { RootState } from '@/state/rootState';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';

/** The assortment and coordinates that a lookup's response depends on. */
function lookupKey(state: RootState): string {
  const { lat, lng } = selectAddressCoordinates(state);
  return [selectCurrentAssortment(state), lat, lng].join(' ');
}

/** A response that arrives after an address or assortment change describes the wrong hub. */
const isOutdated = (stateAtRequest: RootState, now: RootState): boolean =>
  lookupKey(stateAtRequest) !== lookupKey(now);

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
