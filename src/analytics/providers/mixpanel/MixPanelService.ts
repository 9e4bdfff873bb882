/*
 * Sends events and customer details to Mixpanel. The operations built from the event table end in
 * track, which renews the super properties before it sends. The profile and identity members go
 * straight to the client.
 */
import { mixpanel } from '@/platform/services/mixpanel';
import { getState } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectUser } from '@/state/user/userSelectors';
import type { EventAttributes } from '../../analyticsOperations';
import { containFailure } from '../../containFailure';
import { getDeliveryType } from '../../getDeliveryType';
import { type AnalyticsEvent, createEventOperations } from '../analyticsEvent';
import { getScreenAttributes } from '../contextAttributes';
import { mixpanelEvents } from './mixpanelEvents';

const FLUSH_INTERVAL_MS = 60_000;

function track({ name, attributes }: AnalyticsEvent): void {
  // Mixpanel adds super properties to later events, so they must be set before the call below, or
  // the event would carry the previous screen and delivery type.
  mixpanel.registerSuperProperties({
    'Delivery Type': getDeliveryType(),
    ...getScreenAttributes(),
  });
  mixpanel.track(name, { ...attributes });
}

export const MixPanelService = {
  ...createEventOperations(mixpanelEvents, track),

  start(): void {
    mixpanel.init().then(
      () => LOG.debug('Mixpanel initilized'),
      (error: unknown) => LOG.warn('Mixpanel initilization error: ', error),
    );
    // Each call of start adds an interval that nothing here clears, so a second call would double
    // the flushes.
    setInterval(() => containFailure('flush', mixpanel.flush), FLUSH_INTERVAL_MS);
  },

  track,
  registerSuperProperties: mixpanel.registerSuperProperties,
  unregisterSuperProperty: mixpanel.unregisterSuperProperty,
  setProfileProperty: mixpanel.setProfileProperty,
  setUser: mixpanel.identify,
  setCustomUserAttributes(): void {
    const { email } = selectUser(getState());
    // After a sign-out the profile is still the customer's, and a guest's call would empty it.
    if (email) mixpanel.setProfileProperty('Email', email);
  },

  async setInstallationId(installationId: string): Promise<void> {
    const distinctId = await mixpanel.getDistinctId();
    // With either id empty there is nothing to link, so no alias is made.
    if (installationId && distinctId) mixpanel.alias(installationId, distinctId);
  },

  trackFirstAppLaunch: (attributes: EventAttributes) =>
    track({ name: 'First App Launch', attributes }),
};
