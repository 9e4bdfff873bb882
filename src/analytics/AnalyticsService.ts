import { recordCall } from '@/platform/browser/recorder';
import { runWithRouteName } from '@/platform/navigation/navigationRef';
import {
  type AnalyticsOperations,
  type OperationName,
  analyticsOperations,
} from './analyticsOperations';
import { containFailure } from './containFailure';

/** Implements any subset of the operations. It may return a promise, so that a failure is logged. */
export type AnalyticsProvider = {
  [Name in OperationName]?: (...args: Parameters<AnalyticsOperations[Name]>) => unknown;
};

let providers: readonly AnalyticsProvider[] = [];

/** Called at start-up: the providers read features that this folder cannot import. */
export function connectAnalyticsProviders(analyticsProviders: readonly AnalyticsProvider[]): void {
  providers = analyticsProviders;
}

const forward =
  (name: OperationName) =>
  (...args: unknown[]): void =>
    runWithRouteName(() => {
      recordCall('analytics', name, ...args);
      for (const provider of providers) {
        const operation = provider[name];
        if (operation) containFailure(name, () => Reflect.apply(operation, provider, args));
      }
    });

const names = Object.keys(analyticsOperations) as OperationName[];

/** The app's single entry point for analytics events and user identity. It never throws. */
export const AnalyticsService = Object.fromEntries(
  names.map((name) => [name, forward(name)]),
) as AnalyticsOperations;
