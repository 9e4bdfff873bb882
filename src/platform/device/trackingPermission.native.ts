import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Shows the iOS tracking prompt; resolves at once if it was answered before. */
export async function requestTrackingPermission(): Promise<string | undefined> {
  return (await requestTrackingPermissionsAsync()).status;
}
