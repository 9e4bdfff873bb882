import { UnleashClient } from 'unleash-proxy-client';
import { keyValueStore } from '../device/keyValueStore';

interface ToggleClientSettings {
  url: string;
  clientKey: string;
  refreshInterval: number;
  appName: string;
}

/**
 * The client reports every rejection but an `AbortError` with `console.error`, and on phones its own
 * aborts reject with another error. A failed poll is routine on a mobile network, so it becomes a
 * 304: the held toggles stay until the next poll.
 */
async function fetchToggles(url: string, init: RequestInit): Promise<Response> {
  try {
    const response = await fetch(url, init);
    if (!response.ok) return response;
    // Read here: the client stores the ETag first, and would never refetch a body that broke off.
    return new Response(await response.text(), { headers: [...response.headers] });
  } catch {
    return new Response(null, { status: 304 });
  }
}

/** A feature toggle client that caches its last response in `keyValueStore`. */
export function createToggleClient(settings: ToggleClientSettings): UnleashClient {
  return new UnleashClient({
    ...settings,
    // The constructor throws without a key, though not every proxy needs one.
    clientKey: settings.clientKey || 'none',
    disableMetrics: true,
    fetch: fetchToggles,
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
