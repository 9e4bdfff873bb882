import { recordedCalls } from '@/platform/browser/recorder';

/** The first argument of each call of an `AnalyticsService` operation. */
export const tracked = (operation: string) =>
  recordedCalls('analytics')
    .filter((call) => call.operation === operation)
    .map(({ args }) => args[0]);
