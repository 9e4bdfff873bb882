import type { ComponentType } from 'react';
import { recordCall } from '../browser/recorder';
import type { AppUpdateOptions, SyncResult } from './appUpdateTypes';

/** A browser loads the newest bundle at each start, so `sync` never finds an update. */
export const appUpdates = {
  wrap: (_options: AppUpdateOptions) => (component: ComponentType) => component,
  sync: async (options: AppUpdateOptions): Promise<SyncResult> => {
    recordCall('appUpdates', 'sync', options);
    return 'upToDate';
  },
};
