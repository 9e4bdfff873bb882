import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { WINDOW_WIDTH } from '@/platform/constants';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { restartApp } from '@/platform/device/restartApp';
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

/**
 * Restarts the app when its window has become much wider or narrower: a phone was folded or
 * unfolded, or shares its screen with another app. All sizes are computed once, as modules load.
 */
export function useRestartWhenResized(): void {
  const { width, height } = useWindowDimensions();
  const { activeAppState } = useOnAppEntersForeground(() => undefined);
  // The outcome of a payment comes first.
  const isPaying = useAppSelector(selectIsPaying);
  const isDue =
    isMisfit(WINDOW_WIDTH, { width, height }) && activeAppState === 'active' && !isPaying;

  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => ignoreFailure(restartApp(`width ${width}`)), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isDue, width]);
}
