import { recordCall } from '../browser/recorder';
import type { DeepLinkResult } from './attributionTypes';

export type { DeepLinkResult };

type DeepLinkListener = (result: DeepLinkResult) => void;

const listeners = new Set<DeepLinkListener>();

// There is no install in the browser: call this from the console or a journey to simulate a result.
Object.assign(globalThis, {
  tovuDeepLinkResult: (result: DeepLinkResult) => {
    recordCall('attribution', 'deepLinkResult', result);
    for (const listener of listeners) listener(result);
  },
});

/** Install attribution: which campaign brought the customer. */
export const attribution = {
  getDeviceId: async (): Promise<string | undefined> => 'browser',
  /** Returns the unsubscribe function. */
  onDeepLink: (listener: DeepLinkListener): (() => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
