import { recordCall } from '../browser/recorder';
import type { DeepLinkResult } from './attributionTypes';

export type { DeepLinkResult };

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
