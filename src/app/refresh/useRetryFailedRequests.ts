import { useEffect, useState } from 'react';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { subscribeToNetworkState } from '@/platform/device/network';
import { retryFailedRequests } from '@/session/retryFailedRequests';
import { useAppDispatch } from '@/state/access';

const MIN_DELAY_MS = 5000;
const MAX_DELAY_MS = 60_000;

/**
 * Runs `retryFailedRequests` when the network is back and on return to the foreground. It also runs
 * on a timer with backoff, because a server can fail while the phone stays online.
 */
export function useRetryFailedRequests(): void {
  const dispatch = useAppDispatch();
  const [restarts, setRestarts] = useState(0);

  useOnAppEntersForeground(() => setRestarts((count) => count + 1));

  useEffect(() => {
    let wasOffline = false;
    return subscribeToNetworkState(({ isConnected, isInternetReachable }) => {
      const isOffline = isConnected === false || isInternetReachable === false;
      if (wasOffline && !isOffline) setRestarts((count) => count + 1);
      wasOffline = isOffline;
    });
  }, []);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const run = (delayMs: number, isNetworkNew = false) => {
      const didRetry = dispatch(retryFailedRequests({ isNetworkNew }));
      const nextDelayMs = didRetry ? Math.min(delayMs * 2, MAX_DELAY_MS) : MIN_DELAY_MS;
      timer = setTimeout(() => run(nextDelayMs), nextDelayMs);
    };
    // On mount the requests of start-up may still be in flight.
    timer = restarts
      ? setTimeout(() => run(MIN_DELAY_MS, true), 0)
      : setTimeout(() => run(MIN_DELAY_MS), MIN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, restarts]);
}
