import { recordCall } from '../browser/recorder';
import { uuid } from '../device/uuid';
import type { ProfilerCallback } from './deviceProfilerTypes';

export type { ProfilerCallback };

/** Device profiling for fraud prevention. */
export const deviceProfiler = {
  profileDevice: (organization: string, server: string, callback: ProfilerCallback): void => {
    recordCall('deviceProfiler', 'profileDevice', organization, server);
    setTimeout(() => callback(uuid(), 'Okay'), 0);
  },
};
