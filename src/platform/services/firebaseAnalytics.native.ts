import {
  getAnalytics,
  logEvent,
  setUserId,
  setUserProperty,
} from '@react-native-firebase/analytics';

export const firebaseAnalytics = {
  /** Rejects when Firebase refuses or reserves the name. */
  logEvent: async (name: string, parameters: Record<string, unknown>): Promise<void> =>
    logEvent(getAnalytics(), name, parameters),
  setUserId: async (id: string): Promise<void> => setUserId(getAnalytics(), id),
  setUserProperty: async (name: string, value: string): Promise<void> =>
    setUserProperty(getAnalytics(), name, value),
};
