/*
 * Passes an event to several analytics services in turn, each an adapter around one SDK client.
 * The Firebase adapter rewrites the name and attribute keys, while the Mixpanel one sends them as
 * they are.
 */
import type { firebaseAnalytics } from '@/platform/services/firebaseAnalytics';
import type { mixpanel } from '@/platform/services/mixpanel';
import { containFailure } from '../../containFailure';
import type { AnalyticsEvent } from '../analyticsEvent';
import { escapeParameter, formatAttributes } from '../firebase/firebaseParameters';

interface EventService {
  trackAnalyticsEvent(event: AnalyticsEvent): unknown;
}

export class FirebaseAnalyticsService implements EventService {
  private readonly client: typeof firebaseAnalytics;

  constructor(client: typeof firebaseAnalytics) {
    this.client = client;
  }

  trackAnalyticsEvent({ name, attributes }: AnalyticsEvent) {
    // Firebase refuses event names with blanks.
    return this.client.logEvent(escapeParameter(name), formatAttributes(attributes));
  }
}

export class MixpanelAnalyticsService implements EventService {
  private readonly client: typeof mixpanel;

  constructor(client: typeof mixpanel) {
    this.client = client;
  }

  trackAnalyticsEvent({ name, attributes }: AnalyticsEvent) {
    // Registers no super properties first, unlike track in MixPanelService, so the event carries
    // whichever were registered last. The spread turns absent attributes into an empty object.
    this.client.track(name, { ...attributes });
  }
}

/** Reports the events of feature modules, which bring their own event names. */
export class AnalyticsServiceMediator {
  private readonly services: readonly EventService[];

  constructor(services: readonly EventService[]) {
    this.services = services;
  }

  trackAnalyticsEvent(event: AnalyticsEvent): void {
    for (const service of this.services) {
      // Services run in the order given to the constructor, each in its own containFailure call,
      // labelled with the unescaped event name.
      containFailure(event.name, () => service.trackAnalyticsEvent(event));
    }
  }
}
