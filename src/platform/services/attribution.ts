import { recordCall } from '../browser/recorder';
import type { Attribution, AttributionResults, DeepLinkResult } from './attributionTypes';

export type { DeepLinkResult };

/** Nobody installs a page: the page around the phone leaves the next launch's results here. */
const RESULTS_KEY = 'attribution.results';

const listeners: {
  [Kind in keyof AttributionResults]?: (result: Required<AttributionResults>[Kind]) => void;
} = {};

function deliverResults(): void {
  const stored = localStorage.getItem(RESULTS_KEY);
  if (!stored) return;
  localStorage.removeItem(RESULTS_KEY);
  const { conversion, deepLink, appOpen }: AttributionResults = JSON.parse(stored);
  if (conversion) listeners.conversion?.(conversion);
  if (deepLink) listeners.deepLink?.(deepLink);
  if (appOpen) listeners.appOpen?.(appOpen);
}

export const attribution: Attribution = {
  onInstallConversionData: (listener) => void (listeners.conversion = listener),
  onDeepLink: (listener) => void (listeners.deepLink = listener),
  onAppOpenAttribution: (listener) => void (listeners.appOpen = listener),
  async initSdk({ devKey: _secret, ...options }) {
    recordCall('attribution', 'initSdk', options);
    deliverResults();
  },
  setCurrencyCode: (code) => recordCall('attribution', 'setCurrencyCode', code),
  setCustomerUserId: (id) => recordCall('attribution', 'setCustomerUserId', id),
  logEvent: async (name, values) => recordCall('attribution', 'logEvent', name, values),
  getDeviceId: async () => 'browser',
};
