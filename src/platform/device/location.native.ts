import * as Location from 'expo-location';
import { Linking, Platform } from 'react-native';
import type { Coordinates, LocationPermission, PositionOptions } from './locationTypes';

function toPermission(response: Location.LocationPermissionResponse): LocationPermission {
  if (response.granted) return 'granted';
  return response.canAskAgain ? 'denied' : 'blocked';
}

export const checkLocationPermission = async (): Promise<LocationPermission> =>
  toPermission(await Location.getForegroundPermissionsAsync());

export const requestLocationPermission = async (): Promise<LocationPermission> =>
  toPermission(await Location.requestForegroundPermissionsAsync());

/** Rejects without a fix. The SDK has no timeout of its own. */
export async function getCurrentPosition(options: PositionOptions): Promise<Coordinates> {
  const cached = await Location.getLastKnownPositionAsync({ maxAge: options.maximumAgeMs });
  if (cached) return cached.coords;
  const accuracy = Location.Accuracy[options.enableHighAccuracy ? 'High' : 'Balanced'];
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No fix in time')), options.timeoutMs);
    // Android's own dialog would come back after each "No thanks": the app is in front again then, and
    // asks for a position as long as it has none.
    void Location.getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false })
      .then(({ coords }) => resolve(coords), reject)
      .finally(() => clearTimeout(timer));
  });
}

export const openLocationSettings = (): Promise<void> =>
  Platform.OS === 'android'
    ? Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS')
    : Linking.openSettings();
