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

/** What the answer of a lookup holds for. */
function placeOf(state: RootState): string {
  const { lat, lng } = selectAddressCoordinates(state);
  return [selectCurrentAssortment(state), lat, lng].join(' ');
}

/** An answer that comes after the customer has moved or switched belongs to another hub. */
const isOutdated = (asked: RootState, now: RootState): boolean => placeOf(asked) !== placeOf(now);

/** Opening hours, opening state and delivery estimate of the hub that serves the address. */
export const fetchHubEta = hubEtaLookup.implement(
  async (_: void, { getState }): Promise<HubEta | null> => {
    const asked = getState();
    const { lat, lng } = selectAddressCoordinates(asked);
    const assortment = selectIsTovuCoreModeSelected(asked) ? 'core' : 'plus';
    const { data } = await fetchHubEtaByCoordinatesFromHubConfig(lat, lng, assortment);
    if (!data || isOutdated(asked, getState())) throw new Error('Hub Eta could not be fetched');
    return data.hubByCoordinates;
  },
);

/** The hub of the other assortment, so that a switch to it needs no lookup. */
export const fetchInactiveHubConfig = inactiveHubLookup.implement(
  async (_: void, { getState }): Promise<InactiveHub> => {
    const asked = getState();
    const { lat, lng } = selectAddressCoordinates(asked);
    const assortment = selectIsTovuCoreModeSelected(asked) ? 'plus' : 'core';
    const { data } = await fetchHubByCoordinatesFromHubConfig2(lat, lng, assortment);
    if (!data || isOutdated(asked, getState())) {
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
