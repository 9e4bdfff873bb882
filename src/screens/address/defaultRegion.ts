import type { Coordinates } from '@/platform/device/locationTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

export const DEFAULT_REGION_LATITUDE = -23.545604095451495;
export const DEFAULT_REGION_LONGITUDE = -46.64116733148814;

/** Where the map opens for an address: at its position, or at the default centre without one. */
export const mapLocationOf = ({ lat, lng }: DeliveryAddress = {}): Coordinates => ({
  latitude: lat || DEFAULT_REGION_LATITUDE,
  longitude: lng || DEFAULT_REGION_LONGITUDE,
});
