import { useEffect } from 'react';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { CONFIG } from '@/session/ConfigurationService';
import { validateAndUpdateHubData } from '@/session/validateHub';
import { useAppDispatch, useAppSelector } from '@/state/access';
import {
  selectDeliveryAddressLatLng,
  selectIsHubHeld,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';

/**
 * Checks that a hub still serves the address: on mount, after each change of address or assortment,
 * after an order, and on return to the foreground, which also refreshes the settings.
 */
export function useHubCheck(): void {
  const dispatch = useAppDispatch();
  const coordinates = useAppSelector(selectDeliveryAddressLatLng);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isHeld = useAppSelector(selectIsHubHeld);

  useEffect(() => {
    if (!isHeld) void dispatch(validateAndUpdateHubData());
  }, [dispatch, coordinates, isPlus, isHeld]);

  useOnAppEntersForeground(() => {
    void dispatch(validateAndUpdateHubData());
    ignoreFailure(CONFIG.refresh());
  });
}
