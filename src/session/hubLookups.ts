import {
  type HubData,
  askForHub,
  assortmentHeader,
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
  findHub,
} from '@/api/services/hub';
import { getState as getAppState } from '@/state/access';
import { otherAssortment } from '@/state/hub/chooseAssortment';
import {
  selectAddressCoordinates,
  selectChosenAssortment,
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectHasCoordinates,
  selectHubEta,
  selectHubIdOf,
  selectInactiveHub,
  selectIsHubHeld,
} from '@/state/hub/hubSelectors';
import { hasMoved, hubEtaLookup, inactiveHubLookup } from '@/state/hub/hubSlice';
import type { DeliveryAddress, HubEta, InactiveHub } from '@/state/hub/hubTypes';
import { selectFeatureFlags, selectIsHubIdValid } from '@/state/session/sessionSelectors';

/** The hub for an address: in the wanted assortment or, failing that, the other. */
export function findHubFor(
  address: DeliveryAddress,
  state = getAppState(),
  wanted = selectChosenAssortment(state),
): Promise<HubData> {
  const isServedHere =
    selectIsHubIdValid(state) && !hasMoved(selectDeliveryAddress(state), address);
  return findHub(
    address,
    wanted,
    (assortment) => isServedHere && selectHubIdOf(state, assortment) !== '',
  );
}

/** Opening hours, opening state and delivery estimate of the hub that serves the address. */
export const fetchHubEta = hubEtaLookup.implement(
  async (_: void, { getState }): Promise<HubEta | null> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const assortment = assortmentHeader(selectCurrentAssortment(getState()));
    const eta = await askForHub(
      () => fetchHubEtaByCoordinatesFromHubConfig(lat, lng, assortment),
      Boolean(selectHubEta(getState())),
    );
    // Without an estimate, the store would be closed for an order that is in checkout.
    if (!eta && selectIsHubHeld(getState())) throw new Error('Hub Eta could not be fetched');
    return eta;
  },
);

/** The hub of the other assortment, so that a switch to it needs no lookup. */
export const fetchInactiveHubConfig = inactiveHubLookup.implement(
  async (_: void, { getState }): Promise<InactiveHub> => {
    const { lat, lng } = selectAddressCoordinates(getState());
    const other = assortmentHeader(otherAssortment(selectCurrentAssortment(getState())));
    const hub = await askForHub(
      () => fetchHubByCoordinatesFromHubConfig2(lat, lng, other),
      Boolean(selectInactiveHub(getState()).hubId),
    );
    return {
      hubId: hub?.id ?? '',
      deliveryConfiguration: hub?.deliveryConfiguration ?? {},
      timeZone: hub?.timeZone ?? undefined,
    };
  },
  {
    condition: (_, { getState }) =>
      selectHasCoordinates(getState()) && 'tovuPlusV1' in selectFeatureFlags(getState()),
  },
);
