import { useEffect } from 'react';
import { useGetBundlesLazyQuery } from '@/api/operations.generated';
import { useInventoryLookupFn } from '@/catalog/inventory';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { setBundlesAction } from './bundleActions';
import { selectPollInterval } from './bundleSelectors';
import { setBundleLoaded } from './bundlesSlice';

/** Keeps the hub's bundles current: polled, and asked for anew with each catalogue and sign-in. */
export function useGetBundles(): void {
  const dispatch = useAppDispatch();
  const isEnabled = useFeatureFlag('showBundles');
  const hubId = useAppSelector(selectHubId);
  const timeZone = useAppSelector(selectTimeZone);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const lookupProduct = useInventoryLookupFn();
  const pollInterval = useAppSelector(selectPollInterval);
  const [getBundles] = useGetBundlesLazyQuery({
    fetchPolicy: 'no-cache',
    pollInterval: isEnabled ? pollInterval : 0,
    // A failure is no answer: what the hub offered last stays.
    onCompleted: ({ getBundlesV2 }) => {
      if (isEnabled && isInventoryLoaded) dispatch(setBundlesAction(getBundlesV2?.results ?? []));
    },
  });

  useEffect(() => {
    if (!isEnabled) dispatch(setBundleLoaded(true));
    else if (hubId && timeZone && isInventoryLoaded) {
      void getBundles({ variables: { includedHubs: [hubId], timeZone, isActive: true } });
    }
  }, [
    dispatch,
    getBundles,
    isEnabled,
    hubId,
    timeZone,
    isInventoryLoaded,
    lookupProduct,
    isLoggedIn,
  ]);
}
