import { useEffect } from 'react';
import { fetchHubDataByCoordinatesFromHubConfig } from '@/api/services/hub';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { CONFIG } from '@/session/ConfigurationService';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import {
  selectDeliveryAddressLatLng,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import { setIsHubIdValid } from '@/state/session/sessionSlice';

/** Only clears `isHubIdValid`; choosing a hub sets it again. */
const checkHub = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const coordinates = selectDeliveryAddressLatLng(getState());
  const isPlus = selectIsTovuPlusModeSelected(getState());
  const { data } = await fetchHubDataByCoordinatesFromHubConfig(
    coordinates.lat,
    coordinates.lng,
    isPlus ? 'plus' : 'core',
  );
  const isOutdated =
    coordinates !== selectDeliveryAddressLatLng(getState()) ||
    isPlus !== selectIsTovuPlusModeSelected(getState());
  if (data && !data.hubByCoordinates && !isOutdated) dispatch(setIsHubIdValid(false));
};

/**
 * Checks that a hub still serves the address: on mount, after each change of address or assortment,
 * and on return to the foreground, which also refreshes the settings.
 */
export function useHubCheck(): void {
  const dispatch = useAppDispatch();
  const coordinates = useAppSelector(selectDeliveryAddressLatLng);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);

  useEffect(() => {
    ignoreFailure(dispatch(checkHub()));
  }, [dispatch, coordinates, isPlus]);

  useOnAppEntersForeground(() => {
    ignoreFailure(dispatch(checkHub()));
    ignoreFailure(CONFIG.refresh());
  });
}
