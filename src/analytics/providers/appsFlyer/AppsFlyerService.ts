import { attribution } from '@/platform/services/attribution';
import type { AnalyticsProvider } from '../../AnalyticsService';
import { type AnalyticsEvent, createEventOperations } from '../analyticsEvent';
import { appsFlyerEvents, getPurchaseValues } from './appsFlyerEvents';

const track = ({ name, attributes = {} }: AnalyticsEvent) => attribution.logEvent(name, attributes);

export const AppsFlyerService: AnalyticsProvider = {
  ...createEventOperations(appsFlyerEvents, track),

  setUser: attribution.setCustomerUserId,

  async trackOrderCompleted(order, _skus, _locations, arePurchaseEventsDisabled) {
    if (arePurchaseEventsDisabled) return;
    await attribution.logEvent('af_purchase', getPurchaseValues(order));
  },

  async trackOrderCompletedFirstTime(arePurchaseEventsDisabled, { orderId = '' }) {
    if (arePurchaseEventsDisabled) return;
    await attribution.logEvent('Successful Order Screen Viewed First Time', { order_id: orderId });
  },
};
