import { recordCall } from '@/platform/browser/recorder';
import { analyticsOperations } from './analyticsOperations';

const operations = Object.keys(analyticsOperations).map((name) => [
  name,
  (...args: unknown[]) => recordCall('analytics', name, ...args),
]);

/** Where the whole app reports its business events and who the customer is. */
export const AnalyticsService = Object.fromEntries(operations) as typeof analyticsOperations;
