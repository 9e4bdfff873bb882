import NetInfo from '@react-native-community/netinfo';
import type { NetworkState } from './networkTypes';

export type { NetworkState };

export async function fetchNetworkState(): Promise<NetworkState> {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  return { isConnected, isInternetReachable };
}

/** Calls `listener` at once and on each change. Returns the unsubscribe function. */
export function subscribeToNetworkState(listener: (state: NetworkState) => void): () => void {
  return NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    listener({ isConnected, isInternetReachable }),
  );
}
