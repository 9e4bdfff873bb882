import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useKept } from '@/lib/useLoaded';
import { IS_ANDROID, SPLASH_DURATION } from '@/platform/constants';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { checkLocationPermission, getCurrentPosition } from '@/platform/device/location';
import type { Coordinates, LocationPermission } from '@/platform/device/locationTypes';
import { LOG } from '@/state/log/logger';
import {
  requestAppTrackingPermissionIfNotGrantedIOS,
  requestLocationPermissionStatus,
} from './locationPermission';

const FIRST_REQUEST_DELAY_MS = SPLASH_DURATION - 1000;
const FIX_LIMITS = { timeoutMs: 15_000, maximumAgeMs: 10_000 };

interface LocationOptions {
  /** Keeps the permission prompt off the splash. */
  shouldWait: boolean;
  /** While true, the answer to the prompt is not tracked. */
  isFirstRender?: boolean;
  enableHighAccuracy?: boolean;
  onPermissionChangeWithAppState?: () => void;
}

interface DeviceLocation {
  fix?: Coordinates;
  permissionResult?: LocationPermission;
}

interface LocateOptions {
  /** Without it the permission is only checked, and a fix only taken when there is none. */
  mayAsk: boolean;
  isSilent: boolean;
  enableHighAccuracy: boolean;
}

/** A failed fix reads as "blocked", and keeps the one before. */
async function locate(
  { fix: lastFix }: DeviceLocation,
  { mayAsk, isSilent, enableHighAccuracy }: LocateOptions,
): Promise<DeviceLocation> {
  try {
    const permissionResult = mayAsk
      ? (await requestLocationPermissionStatus(isSilent)).status
      : await checkLocationPermission();
    const needsFix = permissionResult === 'granted' && (mayAsk || !lastFix);
    if (!needsFix) return { fix: lastFix, permissionResult };
  } catch (error) {
    LOG.warn('Geolocation getCurrentPosition failed', error);
    throw error;
  }
  return getCurrentPosition({ enableHighAccuracy, ...FIX_LIMITS }).then(
    (fix) => ({ fix, permissionResult: 'granted' }),
    () => ({ fix: lastFix, permissionResult: 'blocked' }),
  );
}

/** Asks for the location permission and takes one fix. */
export function useLocation({
  shouldWait,
  isFirstRender: isSilent = false,
  enableHighAccuracy = true,
  onPermissionChangeWithAppState,
}: LocationOptions) {
  const [device = {}, keep] = useKept<DeviceLocation>();
  const hasRequested = useRef(false);

  const update = () => {
    // Android's prompt itself sends the app to the background, so asking on each return would loop.
    const mayAsk = !IS_ANDROID || !hasRequested.current;
    hasRequested.current = true;
    keep(locate(device, { mayAsk, isSilent, enableHighAccuracy }));
  };

  const start = useEffectEvent(() => {
    if (AppState.currentState === 'active') requestAppTrackingPermissionIfNotGrantedIOS();
    if (shouldWait) return setTimeout(update, FIRST_REQUEST_DELAY_MS);
    update();
    return undefined;
  });
  useEffect(() => {
    const timer = start();
    return () => clearTimeout(timer);
  }, []);

  useOnAppEntersForeground(() => {
    update();
    requestAppTrackingPermissionIfNotGrantedIOS();
  });

  const { fix, permissionResult } = device;
  const lastPermission = useRef(permissionResult);
  const reportChange = useEffectEvent(() => {
    if (lastPermission.current) onPermissionChangeWithAppState?.();
    lastPermission.current = permissionResult;
  });
  useEffect(() => {
    if (permissionResult) reportChange();
  }, [permissionResult]);

  return { location: fix, permissionResult };
}
