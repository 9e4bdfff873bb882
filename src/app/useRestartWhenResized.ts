import { useEffect } from 'react';
import { AppState, useWindowDimensions } from 'react-native';
import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { WINDOW_WIDTH } from '@/platform/constants';
import { restartApp } from '@/platform/device/restartApp';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { useAppSelector } from '@/state/access';

/** A window that is being resized, or a phone that is folded and opened again, comes to rest first. */
const SETTLE_MS = 1000;

/**
 * Whether screens that were laid out for the width `designed` are cut off in this window, or leave
 * much of it empty.
 */
export function isMisfit(designed: number, { width, height }: { width: number; height: number }) {
  // Screens laid out for a phone on its side would show hardly anything. A hidden window has no size.
  const isOnItsSide = width > 1.5 * height;
  if (!width || isOnItsSide) return false;
  return width < 0.9 * designed || width > 1.5 * designed;
}

/** A page or sheet above the tabs, where the customer may have begun something. */
const isPageOpen = () =>
  navigationRef.isReady() && (navigationRef.getRootState()?.routes.length ?? 0) > 1;

/**
 * Restarts the app when its window has become much wider or narrower: a phone was folded or
 * unfolded, or shares its screen with another app. All sizes are computed once, as modules load.
 */
export function useRestartWhenResized(isNavigationReady: boolean): void {
  const { width, height } = useWindowDimensions();
  // The outcome of a payment comes first.
  const isPaying = useAppSelector(selectIsPaying);
  const isDue = isMisfit(WINDOW_WIDTH, { width, height }) && !isPaying;

  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setInterval(() => {
      if (AppState.currentState !== 'active') return;
      // In a wider window every page can still be used, so the customer finishes there first.
      if (width > WINDOW_WIDTH && isPageOpen()) return;
      clearInterval(timer);
      // The first screen has opened the launch link.
      ignoreFailure(restartApp({ reason: `width ${width}`, isLinkOpen: isNavigationReady }));
    }, SETTLE_MS);
    return () => clearInterval(timer);
  }, [isDue, width, isNavigationReady]);
}
