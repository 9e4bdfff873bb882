import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useKept } from '@/lib/useLoaded';
import { IS_ANDROID, SPLASH_DURATION } from '@/platform/constants';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { checkLocationPermission, getCurrentPosition } from '@/platform/device/location';
import type { Coordinates, LocationPermission } from '@/platform/device/locationTypes';
import { runOnceScreensRest } from '@/platform/navigation/interactions';
import { LOG } from '@/state/log/logger';
import { useDialogTurn } from '@/ui';
import {
  requestAppTrackingPermissionIfNotGrantedIOS,
  requestLocationPermissionStatus,
} from './locationPermission';

const FIRST_REQUEST_DELAY_MS = SPLASH_DURATION - 1000;
/** The app's other questions wait for the answer to the prompt, but no longer than this. */
const LONGEST_ANSWER_MS = 10_000;
const FIX_LIMITS = { timeoutMs: 15_000, maximumAgeMs: 10_000 };

interface LocationOptions {
  /** Keeps the permission prompt off the splash, and off whatever else the app asks. */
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
  onAnswered: () => void;
}

/** A failed fix reads as "blocked", and keeps the one before. */
async function locate(
  { fix: lastFix }: DeviceLocation,
  { mayAsk, isSilent, enableHighAccuracy, onAnswered }: LocateOptions,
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
  } finally {
    onAnswered();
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
  const [isPromptDue, setIsPromptDue] = useState(false);
  const hasTurn = useDialogTurn(isPromptDue);

  const update = () => {
    // Android's prompt itself sends the app to the background, so asking on each return would loop.
    const mayAsk = !IS_ANDROID || !hasRequested.current;
    hasRequested.current = true;
    const onAnswered = () => setIsPromptDue(false);
    keep(locate(device, { mayAsk, isSilent, enableHighAccuracy, onAnswered }));
  };

  const start = useEffectEvent(() => {
    if (AppState.currentState === 'active') requestAppTrackingPermissionIfNotGrantedIOS();
    if (shouldWait) return setTimeout(() => setIsPromptDue(true), FIRST_REQUEST_DELAY_MS);
    update();
    return undefined;
  });
  useEffect(() => {
    const timer = start();
    return () => clearTimeout(timer);
  }, []);

  const ask = useEffectEvent(() => {
    if (!hasRequested.current) update();
  });
  useEffect(() => {
    if (!hasTurn) return undefined;
    // Not on top of a sheet that is still closing, whose last button may be pressed twice.
    const cancel = runOnceScreensRest(ask);
    const timer = setTimeout(() => setIsPromptDue(false), LONGEST_ANSWER_MS);
    return () => {
      cancel();
      clearTimeout(timer);
    };
  }, [hasTurn]);

  useOnAppEntersForeground(() => {
    // Another permission's prompt sends the app to the background too.
    if (hasRequested.current) update();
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
