import type { DeepLinkResult } from './attributionTypes';

export type { DeepLinkResult };

interface AppsFlyer {
  getAppsFlyerUID: (callback: (error: Error | null, id?: string) => void) => void;
  onDeepLink: (listener: (result: DeepLinkResult) => void) => () => void;
}

// The package's types do not compile with our tsconfig.
const appsFlyer: AppsFlyer = require('react-native-appsflyer').default;

/** Install attribution: which campaign brought the customer. */
export const attribution = {
  getDeviceId: (): Promise<string | undefined> =>
    new Promise((resolve, reject) => {
      appsFlyer.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id)));
    }),
  /** Returns the unsubscribe function. */
  onDeepLink: (listener: (result: DeepLinkResult) => void): (() => void) =>
    appsFlyer.onDeepLink(listener),
};
