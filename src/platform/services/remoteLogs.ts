import { recordCall } from '../browser/recorder';

export interface RemoteLogSettings {
  clientToken: string;
  environment: string;
  applicationId: string;
}

export type RemoteLogLevel = 'info' | 'warn' | 'error';

/** The remote log and crash-report service; starting it may fail. */
export const remoteLogs = {
  start: async (settings: RemoteLogSettings): Promise<void> =>
    recordCall('remoteLogs', 'start', settings),
  log: (level: RemoteLogLevel, text: string): void => recordCall('remoteLogs', level, text),
  setUser: (user: Record<string, unknown>): void => recordCall('remoteLogs', 'setUser', user),
  setAttributes: (attributes: Record<string, unknown>): void =>
    recordCall('remoteLogs', 'setAttributes', attributes),
};
