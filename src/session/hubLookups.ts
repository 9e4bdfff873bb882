import {
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
} from '@/api/services/hub';
import { createAppAsyncThunk } from '@/state/access';
import { selectAddressCoordinates, selectIsTovuCoreModeSelected } from '@/state/hubSelectors';
import type { HubEta, InactiveHub } from '@/state/hubTypes';
import { selectFeatureFlags } from '@/state/sessionSelectors';

/** Opening hours, opening state and delivery estimate of the hub that serves the address. */
export const fetchHubEta = createAppAsyncThunk(
  'hub/fetchHubEta',
  async (_: void, { getState }): Promise<HubEta | null> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const assortment = selectIsTovuCoreModeSelected(getState()) ? 'core' : 'plus';
    const { data } = await fetchHubEtaByCoordinatesFromHubConfig(lat, lng, assortment);
    if (!data) throw new Error('Hub Eta could not be fetched');
    return data.hubByCoordinates;
  },
);

/** The hub of the other assortment, so that a switch to it needs no lookup. */
export const fetchInactiveHubConfig = createAppAsyncThunk(
  'hub/fetchInactiveHubConfig',
  async (_: void, { getState }): Promise<InactiveHub> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const assortment = selectIsTovuCoreModeSelected(getState()) ? 'plus' : 'core';
    const { data } = await fetchHubByCoordinatesFromHubConfig2(lat, lng, assortment);
    if (!data) throw new Error('Inactive Hub Config could not be fetched');
    const hub = data.hubByCoordinates;
    return {
      hubId: hub?.id ?? '',
      deliveryConfiguration: hub?.deliveryConfiguration ?? {},
      timeZone: hub?.timeZone ?? undefined,
    };
  },
  { condition: (_, { getState }) => 'tovuPlusV1' in selectFeatureFlags(getState()) },
);
