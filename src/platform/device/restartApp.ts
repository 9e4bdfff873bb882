import { reloadAppAsync } from 'expo';
import { DeviceEventEmitter } from 'react-native';
import { keyValueStore } from './keyValueStore';

const STORAGE_KEY = 'restartReason';

async function takeRestartReason(): Promise<string | null> {
  const reason = await keyValueStore.get(STORAGE_KEY);
  if (reason) await keyValueStore.remove(STORAGE_KEY);
  return reason;
}

/** Why `restartApp` has started this run; null when the customer has. */
export const restartReason = takeRestartReason().catch(() => null);

/**
 * Runs the app's script anew, from what it has stored. Once for each reason: if that has not helped,
 * another time would not either.
 */
export async function restartApp(reason: string): Promise<void> {
  if ((await restartReason) === reason) return;
  // What is stored when the customer leaves has to be stored now. A browser reports its reload itself.
  DeviceEventEmitter.emit('appStateDidChange', { app_state: 'background' });
  await keyValueStore.set(STORAGE_KEY, reason);
  await reloadAppAsync(reason);
}
