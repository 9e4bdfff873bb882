import { recordCall } from '../browser/recorder';

const record = (operation: string, ...args: unknown[]) => recordCall('braze', operation, ...args);

export const braze = {
  logCustomEvent: (name: string, properties: Record<string, unknown>): void =>
    record('logCustomEvent', name, properties),
  changeUser: (id: string): void => record('changeUser', id),
  requestImmediateDataFlush: (): void => record('requestImmediateDataFlush'),
  setCustomUserAttribute: (name: string, value: string | null): void =>
    record('setCustomUserAttribute', name, value),
};
