import { UnleashClient } from 'unleash-proxy-client';
import { keyValueStore } from '../device/keyValueStore';

export interface ToggleClientSettings {
  url: string;
  clientKey: string;
  refreshInterval: number;
  appName: string;
}

/** A client of the remote toggles that keeps its last answer in the phone's text store. */
export function createToggleClient(settings: ToggleClientSettings): UnleashClient {
  return new UnleashClient({
    ...settings,
    // The client refuses to exist without a key, and not every proxy asks for one.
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
