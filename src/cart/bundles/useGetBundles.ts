import { useEffect, useReducer } from 'react';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { poll } from '@/lib/poll';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { subscribeToCatalogueRefresh } from '../listeners/productsListener';
import { loadBundles } from './bundleActions';
import { selectBundlesPollInterval } from './bundleSelectors';
import { setBundleLoaded } from './bundlesSlice';

/** Counts actions, because a refresh that changes nothing leaves the store as it was. */
function useCatalogueRefreshCount(): number {
  const [count, increment] = useReducer((previous: number) => previous + 1, 0);
  useEffect(() => subscribeToCatalogueRefresh(() => increment()), []);
  return count;
}

/** Keeps the hub's bundles current: polled, and refetched on catalogue and sign-in changes. */
export function useGetBundles(): void {
  const dispatch = useAppDispatch();
  const isEnabled = useFeatureFlag('showBundles');
  const hubId = useAppSelector(selectHubId);
  const timeZone = useAppSelector(selectTimeZone);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const catalogueRefreshes = useCatalogueRefreshCount();
  const pollInterval = useAppSelector(selectBundlesPollInterval);

  useEffect(() => {
    if (!isEnabled) dispatch(setBundleLoaded(true));
    if (!isEnabled || !hubId || !timeZone || !isInventoryLoaded) return undefined;
    return poll(() => dispatch(loadBundles()).unwrap(), pollInterval);
  }, [
    dispatch,
    isEnabled,
    hubId,
    timeZone,
    isInventoryLoaded,
    catalogueRefreshes,
    isLoggedIn,
    pollInterval,
  ]);
}
