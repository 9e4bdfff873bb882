import type { DeepLinkResult } from './attributionTypes';

export type { DeepLinkResult };

interface AppsFlyer {
  getAppsFlyerUID: (callback: (error: Error | null, id?: string) => void) => void;
  onDeepLink: (listener: (result: DeepLinkResult) => void) => () => void;
}

// Its own types do not compile with this app's settings.
const appsFlyer: AppsFlyer = require('react-native-appsflyer').default;

/** The service that tells which campaign brought a customer. */
export const attribution = {
  getDeviceId: (): Promise<string | undefined> =>
    new Promise((resolve, reject) => {
      appsFlyer.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id)));
    }),
  /** Gives back the function that ends it. */
  onDeepLink: (listener: (result: DeepLinkResult) => void): (() => void) =>
    appsFlyer.onDeepLink(listener),
};
