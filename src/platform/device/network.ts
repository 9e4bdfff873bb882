import type { NetworkState } from './networkTypes';

export type { NetworkState };

function currentState(): NetworkState {
  const online = globalThis.navigator?.onLine ?? null;
  return { isConnected: online, isInternetReachable: online };
}

export async function fetchNetworkState(): Promise<NetworkState> {
  return currentState();
}

/** Calls `listener` at once and on each change. Returns the unsubscribe function. */
export function subscribeToNetworkState(listener: (state: NetworkState) => void): () => void {
  const report = () => listener(currentState());
  report();
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
