import type { AllHubsFromHubConfigQuery } from '@/api/operations.generated';
import { type AppThunk } from '@/state/access';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

type ListedHub = NonNullable<AllHubsFromHubConfigQuery['hubs']>[number];

/** A delivery address at the hub's own location; undefined if the hub has no coordinates. */
function addressOfHub({ fullAddress, coordinates }: ListedHub): DeliveryAddress | undefined {
  if (!fullAddress || !coordinates?.lat || !coordinates.lng) return undefined;
  const { line1, city, postalCode, countryName, countryCode } = fullAddress;
  const [street, route] = line1?.split(' ') ?? [];
  return {
    formattedAddress: line1 ?? undefined,
    street,
    route,
    city: city ?? undefined,
    zip: postalCode ?? undefined,
    country: countryName ?? undefined,
    countryCode: countryCode ?? undefined,
    lat: coordinates.lat,
    lng: coordinates.lng,
    isActive: true,
  };
}

export const chooseHub =
  (hub: ListedHub): AppThunk =>
  (dispatch) => {
    const deliveryAddress = addressOfHub(hub);
    if (!deliveryAddress) return;
    const { id: hubId, countryConfiguration, deliveryConfiguration, timeZone } = hub;
    dispatch(
      updateHubState({
        hubId,
        hubCurrencyCode: countryConfiguration?.currencyCode,
        deliveryAddress,
        apiUrl: countryConfiguration?.apiUrl,
        deliveryConfiguration,
        timeZone,
      }),
    );
  };
