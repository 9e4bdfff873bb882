/*
 * Reports the map to analytics: a hook tracks a view when the screen gains focus, and a function
 * turns the outcome of a hub lookup into events for the pin.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { Coordinates } from '@/platform/device/locationTypes';
import { runAfterInteractions } from '@/platform/navigation/interactions';

const SCREEN_VIEW_DELAY_MS = 100;

export function useTrackMapScreenViewed(): void {
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout>;
      const cancel = runAfterInteractions(() => {
        timer = setTimeout(() => AnalyticsService.trackMapScreenViewed(), SCREEN_VIEW_DELAY_MS);
      });
      // Runs on blur and on unmount. It covers both stages of the wait, so a screen that is left
      // early is not counted; `timer` may still be unset, which `clearTimeout` accepts.
      return () => {
        cancel();
        clearTimeout(timer);
      };
    }, []),
  );
}

/** Tracks the response to a hub lookup for the pin. */
export function trackPinLookup({ latitude, longitude }: Coordinates, isServed: boolean): void {
  const Status = isServed ? 'Inside Delivery Area' : 'Outside Delivery Area';
  const position = { Latitude: latitude, Longitude: longitude };
  AnalyticsService.trackPinDropped({ Status, PinLatitude: latitude, PinLongitude: longitude });
  AnalyticsService.trackLocationSet({ Status: isServed ? 'Success' : 'Failure', ...position });
  if (!isServed) AnalyticsService.trackOutOfDeliveryAreaViewed({ Status, ...position });
}
