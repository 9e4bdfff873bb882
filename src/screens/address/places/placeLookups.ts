import { placesClient } from '@/platform/maps/placesClient';
import type { Place, Prediction } from '@/platform/maps/placesTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { getAddressFromGoogleMap, getAddressFromGooglePlace } from './placeConversions';

const SEARCH_RADIUS_M = 1000;

export type LocatedAddress = DeliveryAddress & { lat: number; lng: number };

/** Undefined on failure, unlike a search without results. */
export async function getAutoCompleteSuggestions(
  query: string,
  latitude = 0,
  longitude = 0,
): Promise<Prediction[] | undefined> {
  try {
    return await placesClient.getAutocompletePredictions(query, {
      location: { latitude, longitude },
      radius: SEARCH_RADIUS_M,
      type: 'address',
    });
  } catch (error) {
    LOG.error('Error getGoogleAutoCompleteSuggestions', error);
    return undefined;
  }
}

export async function getCoordinatesFromSuggestions(placeId: string): Promise<Place | undefined> {
  try {
    const fields: (keyof Place)[] = ['addressComponents', 'location', 'address', 'plusCode'];
    return await placesClient.lookUpPlaceByID(placeId, fields);
  } catch (error) {
    LOG.error('Error getCoordinatesFromSuggestions', { error });
    return undefined;
  }
}

/** The address of a picked suggestion; undefined when the lookup fails or the place has no location. */
export async function resolveSuggestion(
  placeId: string,
  selectedAddress: string,
): Promise<LocatedAddress | undefined> {
  const place = await getCoordinatesFromSuggestions(placeId);
  const { latitude: lat, longitude: lng } = place?.location ?? {};
  if (!lat || !lng) return undefined;
  return { ...getAddressFromGooglePlace(place), selectedAddress, lat, lng };
}

/** The address at a point. Logs and rejects on failure. */
export async function getAddressFromGoogle(
  latitude: number,
  longitude: number,
): Promise<DeliveryAddress> {
  try {
    const { results } = await placesClient.getAddressFromGoogle(latitude, longitude);
    return getAddressFromGoogleMap(results[0]);
  } catch (err) {
    LOG.error('Error while fetching google address data', { err });
    throw err;
  }
}
