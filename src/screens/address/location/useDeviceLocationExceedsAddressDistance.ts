import type { Coordinates } from '@/platform/device/locationTypes';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { useLocation } from './useLocation';

const EARTH_RADIUS_M = 6_378_137;
const DEFAULT_DISTANCE_M = 500;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const haversine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;

function metresBetween(a: Coordinates, b: Coordinates): number {
  const narrowing = Math.cos(radians(a.latitude)) * Math.cos(radians(b.latitude));
  const arc = haversine(b.latitude - a.latitude) + narrowing * haversine(b.longitude - a.longitude);
  return 2 * EARTH_RADIUS_M * Math.asin(Math.sqrt(arc));
}

/** Whether the phone is over `distance` metres from the delivery address; false while unknown. */
export function useDeviceLocationExceedsAddressDistance(distance = DEFAULT_DISTANCE_M): boolean {
  const { lat, lng } = useAppSelector(selectDeliveryAddress);
  const { location } = useLocation({ shouldWait: true });
  if (!location?.latitude || !location.longitude || !lat || !lng) return false;
  return metresBetween(location, { latitude: lat, longitude: lng }) > distance;
}
