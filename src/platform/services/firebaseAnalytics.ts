import { recordCall } from '../browser/recorder';

export const firebaseAnalytics = {
  logEvent: async (name: string, parameters: Record<string, unknown>): Promise<void> =>
    recordCall('firebaseAnalytics', 'logEvent', name, parameters),
  setUserId: async (id: string): Promise<void> => recordCall('firebaseAnalytics', 'setUserId', id),
  setUserProperty: async (name: string, value: string): Promise<void> =>
    recordCall('firebaseAnalytics', 'setUserProperty', name, value),
};
