import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Asks an iPhone's owner whether the app may track; answers at once when asked before. */
export async function requestTrackingPermission(): Promise<string | undefined> {
  return (await requestTrackingPermissionsAsync()).status;
}
