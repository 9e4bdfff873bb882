import type { AnalyticsOperations, EventAttributes, OperationName } from '../analyticsOperations';
import type { AnalyticsProvider } from '../AnalyticsService';

export interface AnalyticsEvent {
  name: string;
  attributes?: EventAttributes;
}

type EventRow<Args extends unknown[]> = [
  eventName: string,
  getAttributes?: (...args: Args) => EventAttributes,
];

/** A provider's catalogue: for each operation, its event and how the arguments become attributes. */
export type EventTable = {
  [Name in OperationName]?: EventRow<Parameters<AnalyticsOperations[Name]>>;
};

/** For an event that carries the caller's attributes as they are. */
export const unchanged = (attributes: EventAttributes): EventAttributes => attributes;

/** Turns each row into an operation that hands its event to `track`. */
export function createEventOperations(
  table: EventTable,
  track: (event: AnalyticsEvent) => unknown,
): AnalyticsProvider {
  const rows: [string, EventRow<never>][] = Object.entries(table);
  return Object.fromEntries(
    rows.map(([operation, [name, getAttributes]]) => [
      operation,
      (...args: unknown[]) => track({ name, attributes: getAttributes?.(...(args as never)) }),
    ]),
  );
}
