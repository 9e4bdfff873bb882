import type { EventAttributes } from '../analyticsOperations';

export interface AnalyticsEvent {
  name: string;
  attributes?: EventAttributes;
}
