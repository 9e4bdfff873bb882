import { reloadAppAsync } from 'expo';
import { DeviceEventEmitter } from 'react-native';
import { keyValueStore } from './keyValueStore';

const STORAGE_KEY = 'restart';

interface Restart {
  reason: string;
  /** Whether the link that launched the app was open already. The phone hands it over again. */
  isLinkOpen: boolean;
}

async function takeRestart(): Promise<Restart | null> {
  const stored = await keyValueStore.get(STORAGE_KEY);
  if (!stored) return null;
  await keyValueStore.remove(STORAGE_KEY);
  return JSON.parse(stored);
}

/** The restart that has started this run; null when the customer has. */
export const lastRestart = takeRestart().catch(() => null);

/**
 * Runs the app's script anew, from what it has stored. Once for each reason: if that has not helped,
 * another time would not either.
 */
export async function restartApp({ reason, isLinkOpen }: Restart): Promise<void> {
  const last = await lastRestart;
  if (last?.reason === reason) return;
  // What is stored when the customer leaves has to be stored now. A browser reports its reload itself.
  DeviceEventEmitter.emit('appStateDidChange', { app_state: 'background' });
  const restart: Restart = { reason, isLinkOpen: isLinkOpen || Boolean(last?.isLinkOpen) };
  await keyValueStore.set(STORAGE_KEY, JSON.stringify(restart));
  await reloadAppAsync(reason);
}
