import { useEffect, useState } from 'react';
import { repeatQueriesInFlight } from '@/api/client/repeatingLink';
import { watchServer } from '@/api/services/network';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useStableCallback } from '@/lib/useStableCallback';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { subscribeToNetworkState } from '@/platform/device/network';
import { retryFailedRequests } from '@/session/retryFailedRequests';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHasCoordinates } from '@/state/hub/hubSelectors';
import { selectIsHubIdValid } from '@/state/session/sessionSelectors';

const MIN_DELAY_MS = 5000;
const MAX_DELAY_MS = 60_000;

/**
 * Sends again what has failed, and what may have been lost, when the network is back and on return to
 * the foreground. Failures are also retried on a timer with backoff, because a server can fail while
 * the phone stays online. Until there is a shop, small requests find out sooner that the network is back.
 */
export function useRetryFailedRequests(): void {
  const dispatch = useAppDispatch();
  const [restarts, setRestarts] = useState(0);

  const restart = useStableCallback(() => {
    repeatQueriesInFlight();
    setRestarts((count) => count + 1);
  });
  useOnAppEntersForeground(restart);

  useEffect(() => {
    let wasOffline = false;
    return subscribeToNetworkState(({ isConnected, isInternetReachable }) => {
      const isOffline = isConnected === false || isInternetReachable === false;
      if (wasOffline && !isOffline) restart();
      wasOffline = isOffline;
    });
  }, [restart]);

  const isShopMissing = useAppSelector(
    (state) =>
      selectHasCoordinates(state) && selectIsHubIdValid(state) && !selectIsInventoryLoaded(state),
  );
  useEffect(() => {
    if (!isShopMissing) return undefined;
    // Not `restart`: over a slow network, the catalogue may be arriving.
    return watchServer(() => setRestarts((count) => count + 1));
  }, [isShopMissing]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const run = (delayMs: number) => {
      const didRetry = dispatch(retryFailedRequests());
      const nextDelayMs = didRetry ? Math.min(delayMs * 2, MAX_DELAY_MS) : MIN_DELAY_MS;
      timer = setTimeout(() => run(nextDelayMs), nextDelayMs);
    };
    // On mount the requests of start-up may still be in flight.
    timer = setTimeout(() => run(MIN_DELAY_MS), restarts ? 0 : MIN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, restarts]);
}
