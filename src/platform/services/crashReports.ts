import { recordCall } from '../browser/recorder';

export const crashReports = {
  setUserId: (id: string): void => recordCall('crashReports', 'setUserId', id),
  recordError: (error: Error): void =>
    recordCall('crashReports', 'recordError', { message: error.message }),
};
