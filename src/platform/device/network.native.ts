import NetInfo from '@react-native-community/netinfo';
import type { NetworkState } from './networkTypes';

export type { NetworkState };

export async function fetchNetworkState(): Promise<NetworkState> {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  return { isConnected, isInternetReachable };
}

/** Reports the state now and after each change; gives back the function that ends it. */
export function subscribeToNetworkState(listener: (state: NetworkState) => void): () => void {
  return NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    listener({ isConnected, isInternetReachable }),
  );
}
