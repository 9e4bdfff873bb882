import {
  assortmentHeader,
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
  findHub,
} from '@/api/services/hub';
import { clearCart } from '@/cart/cartSlice';
import { createHubLookupThunk } from '@/state/hub/createHubThunk';
import {
  selectAddressCoordinates,
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectHubForAppData,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import { hubEtaLookup, inactiveHubLookup, updateHubState } from '@/state/hub/hubSlice';
import type { HubEta, InactiveHub } from '@/state/hub/hubTypes';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import { setIsHubIdValid } from '@/state/session/sessionSlice';
import { validateAndUpdateHubData } from './validateHub';

/** Repeats the hub validation of start-up, for a hub that is unknown or whose lookup failed. */
export const refreshCurrentHub = createHubLookupThunk(
  'hub/refreshCurrentHub',
  async (_: void, { dispatch, getState }) => {
    const known = selectHubForAppData(getState());
    const { isHubIdValid, isHubChanged, hubState } = await validateAndUpdateHubData(
      known,
      known.deliveryAddress,
    );
    if (!isHubIdValid) dispatch(setIsHubIdValid(false));
    if (!hubState.hubState) return;
    // These two may have changed during the request.
    dispatch(updateHubState({ ...hubState, deliveryAddress: undefined, inactiveHub: undefined }));
    if (isHubChanged && known.hubId) dispatch(clearCart());
  },
);

/** Only clears `isHubIdValid`; choosing a hub sets it again. */
export const checkHub = createHubLookupThunk(
  'hub/checkHub',
  async (_: void, { dispatch, getState }) => {
    const state = getState();
    const hubData = await findHub(selectDeliveryAddress(state), selectCurrentAssortment(state));
    if (!hubData.hubByCoordinates) dispatch(setIsHubIdValid(false));
  },
);

/** Opening hours, opening state and delivery estimate of the hub that serves the address. */
export const fetchHubEta = hubEtaLookup.implement(
  async (_: void, { getState }): Promise<HubEta | null> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const assortment = assortmentHeader(selectCurrentAssortment(getState()));
    const { data } = await fetchHubEtaByCoordinatesFromHubConfig(lat, lng, assortment);
    if (!data) throw new Error('Hub Eta could not be fetched');
    return data.hubByCoordinates;
  },
);

/** The hub of the other assortment, so that a switch to it needs no lookup. */
export const fetchInactiveHubConfig = inactiveHubLookup.implement(
  async (_: void, { getState }): Promise<InactiveHub> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const isPlus = selectIsTovuPlusModeSelected(getState());
    const other = assortmentHeader(isPlus ? AssortmentType.Core : AssortmentType.Plus);
    const { data } = await fetchHubByCoordinatesFromHubConfig2(lat, lng, other);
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
