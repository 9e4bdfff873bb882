import {
  assortmentHeader,
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
  readHub,
} from '@/api/services/hub';
import { otherAssortment } from '@/state/hub/chooseAssortment';
import { selectAddressCoordinates, selectCurrentAssortment } from '@/state/hub/hubSelectors';
import { hubEtaLookup, inactiveHubLookup } from '@/state/hub/hubSlice';
import type { HubEta, InactiveHub } from '@/state/hub/hubTypes';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';

/** Opening hours, opening state and delivery estimate of the hub that serves the address. */
export const fetchHubEta = hubEtaLookup.implement(
  async (_: void, { getState }): Promise<HubEta | null> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const assortment = assortmentHeader(selectCurrentAssortment(getState()));
    const { data } = await fetchHubEtaByCoordinatesFromHubConfig(lat, lng, assortment);
    if (!data) throw new Error('Hub Eta could not be fetched');
    return readHub(data);
  },
);

/** The hub of the other assortment, so that a switch to it needs no lookup. */
export const fetchInactiveHubConfig = inactiveHubLookup.implement(
  async (_: void, { getState }): Promise<InactiveHub> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const other = assortmentHeader(otherAssortment(selectCurrentAssortment(getState())));
    const { data } = await fetchHubByCoordinatesFromHubConfig2(lat, lng, other);
    if (!data) throw new Error('Inactive Hub Config could not be fetched');
    const hub = readHub(data);
    return {
      hubId: hub?.id ?? '',
      deliveryConfiguration: hub?.deliveryConfiguration ?? {},
      timeZone: hub?.timeZone ?? undefined,
    };
  },
  { condition: (_, { getState }) => 'tovuPlusV1' in selectFeatureFlags(getState()) },
);
