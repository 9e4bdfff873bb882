import { recordCall } from '../browser/recorder';

/** What the attribution service found out about a link that it has seen. */
export interface DeepLinkResult {
  deepLinkStatus: string;
  /** The link was followed before the app was installed. */
  isDeferred?: boolean;
  data?: { deep_link_value?: string; media_source?: string; campaign?: string };
}

type DeepLinkListener = (result: DeepLinkResult) => void;

const listeners = new Set<DeepLinkListener>();

// Nobody installs a page: results are handed in from the console or by a journey.
Object.assign(globalThis, {
  tovuDeepLinkResult: (result: DeepLinkResult) => {
    recordCall('attribution', 'deepLinkResult', result);
    for (const listener of listeners) listener(result);
  },
});

/** The service that tells which campaign brought a customer. */
export const attribution = {
  getDeviceId: async (): Promise<string | undefined> => 'browser',
  /** Gives back the function that ends it. */
  onDeepLink: (listener: DeepLinkListener): (() => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
