/*
 * Sends analytics operations to Firebase under the names in firebaseEvents. Event attributes are
 * formatted and spread after the core ones, so an event's own value wins over a core value of the
 * same name.
 */
import { firebaseAnalytics } from '@/platform/services/firebaseAnalytics';
import type { AnalyticsProvider } from '../../AnalyticsService';
import { type AnalyticsEvent, createEventOperations } from '../analyticsEvent';
import { firebaseEvents } from './firebaseEvents';
import { formatAttributes, getCoreAttributes } from './firebaseParameters';

const track = ({ name, attributes }: AnalyticsEvent) =>
  firebaseAnalytics.logEvent(name, { ...getCoreAttributes(), ...formatAttributes(attributes) });

export const FirebaseService: AnalyticsProvider = {
  ...createEventOperations(firebaseEvents, track),
  setUser: firebaseAnalytics.setUserId,
  setProfileProperty: firebaseAnalytics.setUserProperty,
};
