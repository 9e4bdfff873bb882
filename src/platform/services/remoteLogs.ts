import { recordCall } from '../browser/recorder';
import type { RemoteLogLevel, RemoteLogSettings } from './remoteLogsTypes';

export type { RemoteLogLevel, RemoteLogSettings };

/** The remote log and crash-report service; starting it may fail. */
export const remoteLogs = {
  start: async (settings: RemoteLogSettings): Promise<void> =>
    recordCall('remoteLogs', 'start', settings),
  log: (level: RemoteLogLevel, text: string): void => recordCall('remoteLogs', level, text),
  setUser: (user: Record<string, unknown>): void => recordCall('remoteLogs', 'setUser', user),
  setAttributes: (attributes: Record<string, unknown>): void =>
    recordCall('remoteLogs', 'setAttributes', attributes),
};
