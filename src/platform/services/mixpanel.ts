import { recordCall } from '../browser/recorder';

type Properties = Record<string, unknown>;

const record = (operation: string, ...args: unknown[]) =>
  recordCall('mixpanel', operation, ...args);

export const mixpanel = {
  init: async (): Promise<void> => record('init'),
  flush: (): void => record('flush'),
  track: (name: string, properties: Properties): void => record('track', name, properties),
  registerSuperProperties: (properties: Properties): void =>
    record('registerSuperProperties', properties),
  unregisterSuperProperty: (name: string): void => record('unregisterSuperProperty', name),
  setProfileProperty: (name: string, value: unknown): void =>
    record('setProfileProperty', name, value),
  identify: async (id: string): Promise<void> => record('identify', id),
  getDistinctId: async (): Promise<string> => 'browser',
  alias: (alias: string, distinctId: string): void => record('alias', alias, distinctId),
};
