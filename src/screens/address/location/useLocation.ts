import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { ignoreFailure } from '@/lib/ignoreFailure';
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
  /** Reported until the first fix. */
  currentPosition?: Coordinates;
  /** Keeps the permission prompt off the splash. */
  shouldWait: boolean;
  /** While true, the answer to the prompt is not tracked. */
  isFirstRender?: boolean;
  enableHighAccuracy?: boolean;
  onPermissionChangeWithAppState?: () => void;
}

/** Asks for the location permission and takes one fix. A failed fix reads as "blocked". */
export function useLocation({
  currentPosition,
  shouldWait,
  isFirstRender = false,
  enableHighAccuracy = true,
  onPermissionChangeWithAppState,
}: LocationOptions) {
  const [fix, setFix] = useState<Coordinates>();
  const [permissionResult, setPermissionResult] = useState<LocationPermission>();
  const hasRequested = useRef(false);

  const takeFix = () =>
    getCurrentPosition({ enableHighAccuracy, ...FIX_LIMITS }).then(
      (position) => {
        setFix(position);
        setPermissionResult('granted');
      },
      () => setPermissionResult('blocked'),
    );

  const requestAndFix = () => {
    // Android's prompt itself sends the app to the background, so asking on each return would loop.
    if (IS_ANDROID && hasRequested.current) return;
    hasRequested.current = true;
    requestLocationPermissionStatus(isFirstRender)
      .then(({ hasPermission, status }) =>
        hasPermission ? takeFix() : setPermissionResult(status),
      )
      .catch((error: unknown) => LOG.warn('Geolocation getCurrentPosition failed', error));
  };

  const recheck = async () => {
    const status = await checkLocationPermission();
    if (status === permissionResult) return;
    // Without a fix, "granted" would pass `currentPosition` off as the phone's position.
    if (status === 'granted' && !fix) await takeFix();
    else setPermissionResult(status);
    onPermissionChangeWithAppState?.();
  };

  const start = useEffectEvent(() => {
    if (AppState.currentState === 'active') requestAppTrackingPermissionIfNotGrantedIOS();
    if (shouldWait) return setTimeout(requestAndFix, FIRST_REQUEST_DELAY_MS);
    requestAndFix();
    return undefined;
  });
  useEffect(() => {
    const timer = start();
    return () => clearTimeout(timer);
  }, []);

  useOnAppEntersForeground(() => {
    requestAndFix();
    requestAppTrackingPermissionIfNotGrantedIOS();
    ignoreFailure(recheck());
  });

  return { location: fix ?? currentPosition, permissionResult };
}
