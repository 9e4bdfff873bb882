/*
 * Sends analytics operations to Braze as custom events and keeps its user profile up to date. The
 * event table supplies name and attributes, and track adds the user and screen attributes.
 */
import { braze } from '@/platform/services/braze';
import { getState } from '@/state/access';
import type { AnalyticsProvider } from '../../AnalyticsService';
import { type AnalyticsEvent, createEventOperations } from '../analyticsEvent';
import { getScreenAttributes, selectUserAttributes } from '../contextAttributes';
import { brazeEvents } from './brazeEvents';

const SHOP_ATTRIBUTES_DELAY_MS = 4000;

const getCoreAttributes = () => ({ ...selectUserAttributes(getState()), ...getScreenAttributes() });

/**
 * The core attributes are read per event and spread last, so they replace event attributes of the
 * same name.
 */
const track = ({ name, attributes }: AnalyticsEvent) =>
  braze.logCustomEvent(name, { ...attributes, ...getCoreAttributes() });

export const BrazeService: AnalyticsProvider = {
  ...createEventOperations(brazeEvents, track),

  // The flush follows changeUser, so the change is sent without waiting for the regular interval.
  setUser(id) {
    braze.changeUser(id);
    braze.requestImmediateDataFlush();
  },

  async setCustomUserAttributes({ country, countryCode, city, hubId, zip }) {
    await new Promise<void>((resolve) => setTimeout(resolve, SHOP_ATTRIBUTES_DELAY_MS));
    // A missing field is written as null, which clears the value of an earlier shop.
    braze.setCustomUserAttribute('defaultShopCountry', country ?? null);
    braze.setCustomUserAttribute('defaultShopCountryCode', countryCode ?? null);
    braze.setCustomUserAttribute('defaultShopCity', city ?? null);
    braze.setCustomUserAttribute('defaultShopHub', hubId ?? null);
    braze.setCustomUserAttribute('defaultShopZip', zip ?? null);
  },
};
