import {
  assortmentHeader,
  didHubLookupFail,
  fetchHubByCoordinatesFromHubConfig,
  fetchHubDataVerificationFromHubConfig,
} from '@/api/services/hub';
import type { HubStateUpdate } from '@/state/hub/hubSlice';
import type { AppData, DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';

interface HubValidation {
  /** The stored hub, or the one that now serves the address. */
  hubId?: string;
  /** False only after a response without a hub; a failed lookup leaves the stored hub valid. */
  isHubIdValid: boolean;
  isHubChanged: boolean;
  hubState: HubStateUpdate;
}

/** Looks the address's hub up again: delivery areas change between runs. */
export async function validateAndUpdateHubData(
  stored: AppData | undefined,
  deliveryAddress: DeliveryAddress | undefined,
): Promise<HubValidation> {
  const { hubId, apiUrl, hubCurrencyCode, timeZone, inactiveHub, currentAssortment } = stored ?? {};
  const kept = { hubId, apiUrl, deliveryAddress, hubCurrencyCode, inactiveHub, currentAssortment };
  const unchanged = {
    hubId,
    isHubIdValid: true,
    isHubChanged: false,
    hubState: { ...kept, timeZone },
  };
  if (!deliveryAddress?.lat || !deliveryAddress.lng) return unchanged;

  const { lat, lng } = deliveryAddress;
  const assortment = assortmentHeader(currentAssortment);
  const lookup = await fetchHubByCoordinatesFromHubConfig(lat, lng, assortment);
  if (didHubLookupFail(lookup)) return unchanged;

  const { id, state, ...found } = lookup;
  const hubState = { ...kept, ...found, hubState: state };
  if (!id) {
    LOG.info(`the deliveryAddress is not inside the hub ${hubId} anymore`);
    return { hubId, isHubIdValid: false, isHubChanged: false, hubState };
  }
  if (id === hubId) return { hubId, isHubIdValid: true, isHubChanged: false, hubState };

  const country = await fetchHubDataVerificationFromHubConfig(id);
  LOG.info(`Hub Id ${hubId} has changed to ${id} for the deliveryAddress`);
  return {
    hubId: id,
    isHubIdValid: true,
    isHubChanged: true,
    hubState: {
      ...hubState,
      hubId: id,
      apiUrl: country.apiUrl ?? apiUrl,
      hubCurrencyCode: country.hubCurrencyCode ?? hubCurrencyCode,
    },
  };
}
