import type { Coordinates } from '@/platform/device/locationTypes';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

export const DEFAULT_REGION_LATITUDE = -23.545604095451495;
export const DEFAULT_REGION_LONGITUDE = -46.64116733148814;

/** What the map shows while nothing is known of the customer. Nobody's address is looked up here. */
export const DEFAULT_REGION: Coordinates = {
  latitude: DEFAULT_REGION_LATITUDE,
  longitude: DEFAULT_REGION_LONGITUDE,
};

export const mapLocationOf = ({ lat, lng }: DeliveryAddress): Coordinates | undefined =>
  lat && lng ? { latitude: lat, longitude: lng } : undefined;
