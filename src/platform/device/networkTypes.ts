export interface NetworkState {
  isConnected: boolean | null;
  /** Null while the phone does not know yet. */
  isInternetReachable: boolean | null;
}
