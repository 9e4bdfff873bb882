import type { NetworkState } from './networkTypes';

export type { NetworkState };

function currentState(): NetworkState {
  const online = globalThis.navigator?.onLine ?? null;
  return { isConnected: online, isInternetReachable: online };
}

export async function fetchNetworkState(): Promise<NetworkState> {
  return currentState();
}

/** Reports the state now and after each change; gives back the function that ends it. */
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
