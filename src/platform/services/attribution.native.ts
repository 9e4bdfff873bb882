import { buildSettings } from '../buildSettings';
import type { Attribution, DeepLinkResult } from './attributionTypes';

export type { DeepLinkResult };

interface AppsFlyer extends Omit<
  Attribution,
  'setCurrencyCode' | 'setCustomerUserId' | 'getDeviceId'
> {
  setCurrencyCode: (code: string, onDone: () => void) => void;
  setCustomerUserId: (id: string, onDone: () => void) => void;
  getAppsFlyerUID: (callback: (error: Error | null, id?: string) => void) => void;
}

// Its own types do not compile with this app's settings.
const appsFlyer: AppsFlyer = require('react-native-appsflyer').default;

/** Undefined in a build without a key, which then reports nothing. */
const sdk = buildSettings.APPSFLYER_KEY ? appsFlyer : undefined;

/** Without a callback the SDK prints its result to the console. */
const ignoreResult = () => {};

export const attribution: Attribution = {
  onInstallConversionData: (listener) => sdk?.onInstallConversionData(listener),
  onDeepLink: (listener) => sdk?.onDeepLink(listener),
  onAppOpenAttribution: (listener) => sdk?.onAppOpenAttribution(listener),
  initSdk: async (options) => sdk?.initSdk(options),
  setCurrencyCode: (code) => sdk?.setCurrencyCode(code, ignoreResult),
  setCustomerUserId: (id) => sdk?.setCustomerUserId(id, ignoreResult),
  logEvent: async (name, values) => sdk?.logEvent(name, values),
  getDeviceId: () =>
    new Promise((resolve, reject) => {
      appsFlyer.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id)));
    }),
};
