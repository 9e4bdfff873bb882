import { UnleashClient } from 'unleash-proxy-client';
import { keyValueStore } from '../device/keyValueStore';

export interface ToggleClientSettings {
  url: string;
  clientKey: string;
  refreshInterval: number;
  appName: string;
}

/** A feature toggle client that caches its last response in `keyValueStore`. */
export function createToggleClient(settings: ToggleClientSettings): UnleashClient {
  return new UnleashClient({
    ...settings,
    // The constructor throws without a key, though not every proxy needs one.
    clientKey: settings.clientKey || 'none',
    disableMetrics: true,
    storageProvider: {
      save: (name, data) => keyValueStore.set(name, JSON.stringify(data)),
      get: async (name) => {
        const text = await keyValueStore.get(name);
        return text ? JSON.parse(text) : undefined;
      },
    },
  });
}

export type ToggleClient = UnleashClient;
