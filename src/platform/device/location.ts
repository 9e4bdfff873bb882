import {
  checkPlayedPermission,
  openPlayedSettings,
  requestPlayedPermission,
} from '../browser/system/permissions';
import type { Coordinates, LocationPermission, PositionOptions } from './locationTypes';

/** The page beside the phone and the journeys set the position; null is a phone without a fix. */
const POSITION_KEY = 'phone.position';
const DEFAULT_POSITION: Coordinates = { latitude: -23.5563, longitude: -46.6582 };

export const checkLocationPermission = async (): Promise<LocationPermission> =>
  checkPlayedPermission('location');

export const requestLocationPermission = (): Promise<LocationPermission> =>
  requestPlayedPermission('location');

export async function getCurrentPosition(_options: PositionOptions): Promise<Coordinates> {
  const stored = localStorage.getItem(POSITION_KEY);
  const position = stored ? (JSON.parse(stored) as Coordinates | null) : DEFAULT_POSITION;
  if (!position || checkPlayedPermission('location') !== 'granted') {
    throw new Error('The position is unavailable');
  }
  return position;
}

export const openLocationSettings = async (): Promise<void> => openPlayedSettings('location');
