import { useEffect, useState } from 'react';
import { countResponses } from '@/api/client/httpLink';
import { repeatQueriesInFlight } from '@/api/client/repeatingLink';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useStableCallback } from '@/lib/useStableCallback';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { subscribeToNetworkState } from '@/platform/device/network';
import { retryFailedRequests } from '@/session/retryFailedRequests';
import { getState, useAppDispatch } from '@/state/access';

const MIN_DELAY_MS = 5000;
const MAX_DELAY_MS = 60_000;
/**
 * While nothing gets a response and nothing can be bought: not every phone notices the end of a tunnel.
 * It may also be the server that is down, which must not be asked so often for long.
 */
const MAX_DELAY_IN_TUNNEL_MS = 10_000;
const MAX_TRIES_IN_TUNNEL = 20;

/**
 * Sends again what has failed, and what may have been lost, when the network is back and on return to
 * the foreground. Failures are also retried on a timer with backoff, because a server can fail while
 * the phone stays online.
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

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let delayMs = MIN_DELAY_MS;
    let tries = 0;
    let responses = countResponses();
    const run = () => {
      const isInTunnel =
        countResponses() === responses &&
        tries < MAX_TRIES_IN_TUNNEL &&
        !selectIsInventoryLoaded(getState());
      responses = countResponses();
      const didRetry = dispatch(retryFailedRequests());
      tries = didRetry ? tries + 1 : 0;
      const maxDelayMs = isInTunnel ? MAX_DELAY_IN_TUNNEL_MS : MAX_DELAY_MS;
      delayMs = didRetry ? Math.min(delayMs * 2, maxDelayMs) : MIN_DELAY_MS;
      timer = setTimeout(run, delayMs);
    };
    // On mount the requests of start-up may still be in flight.
    timer = setTimeout(run, restarts ? 0 : MIN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, restarts]);
}
