import { recordCall } from './recorder';

export const crashReports = {
  setUserId: (id: string): void => recordCall('crashReports', 'setUserId', id),
};
