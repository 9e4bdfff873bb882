import { UnleashClient } from 'unleash-proxy-client';
import { keyValueStore } from '../device/keyValueStore';

interface ToggleClientSettings {
  url: string;
  clientKey: string;
  refreshInterval: number;
  appName: string;
}

/** The held toggles stay until the next poll. */
const unchanged = () => new Response(null, { status: 304 });

/**
 * The client reports every error status and every rejection but an `AbortError` with `console.error`,
 * and on phones its own aborts reject with another error. A poll that fails on the way or in the server
 * is routine, so only a refused one is reported.
 */
async function fetchToggles(url: string, init: RequestInit): Promise<Response> {
  try {
    const response = await fetch(url, init);
    if (response.status >= 500) return unchanged();
    if (!response.ok) return response;
    // Read here: the client stores the ETag first, and would never refetch a body that broke off.
    return new Response(await response.text(), { headers: [...response.headers] });
  } catch {
    return unchanged();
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
