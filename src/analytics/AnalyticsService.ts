import { recordCall } from '@/platform/browser/recorder';
import { analyticsOperations } from './analyticsOperations';

const operations = Object.keys(analyticsOperations).map((name) => [
  name,
  (...args: unknown[]) => recordCall('analytics', name, ...args),
]);

/** The app's single entry point for analytics events and user identity. */
export const AnalyticsService = Object.fromEntries(operations) as typeof analyticsOperations;
