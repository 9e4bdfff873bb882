import { AnalyticsService } from '@/analytics/AnalyticsService';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { IS_IOS } from '@/platform/constants';
import { OS_VERSION } from '@/platform/device/device';
import { checkLocationPermission, requestLocationPermission } from '@/platform/device/location';
import type { LocationPermission } from '@/platform/device/locationTypes';
import { requestTrackingPermission } from '@/platform/device/trackingPermission';

/** Older Android versions grant permissions at installation. */
const FIRST_API_LEVEL_THAT_ASKS = 23;

async function requestUnlessGranted(isSilent: boolean): Promise<LocationPermission> {
  if ((await checkLocationPermission()) === 'granted') return 'granted';
  const status = await requestLocationPermission();
  if (!isSilent) {
    AnalyticsService.trackAllowLocation({
      'Allow Location Response': status === 'granted' ? 'Allow' : "Don't Allow",
    });
  }
  return status;
}

const requestIOSPermissionStatus = requestUnlessGranted;

async function requestAndroidPermissionStatus(isSilent: boolean): Promise<LocationPermission> {
  if (Number(OS_VERSION) < FIRST_API_LEVEL_THAT_ASKS) return 'granted';
  return requestUnlessGranted(isSilent);
}

/** Asks for the permission unless it is granted. With `isSilent` the answer is not tracked. */
export async function requestLocationPermissionStatus(isSilent: boolean) {
  const request = IS_IOS ? requestIOSPermissionStatus : requestAndroidPermissionStatus;
  const status = await request(isSilent);
  return { hasPermission: status === 'granted', status };
}

/** The system shows the prompt only while the customer has not decided. */
export function requestAppTrackingPermissionIfNotGrantedIOS(): void {
  if (IS_IOS) ignoreFailure(requestTrackingPermission());
}
