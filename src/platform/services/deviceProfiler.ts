import { recordCall } from '../browser/recorder';
import { uuid } from '../device/uuid';

/** Hands over the session identifier and a status, of which "Okay" means success. */
export type ProfilerCallback = (sessionId: string, status: string) => void;

/** The fraud-prevention service's look at the device. */
export const deviceProfiler = {
  profileDevice: (organization: string, server: string, callback: ProfilerCallback): void => {
    recordCall('deviceProfiler', 'profileDevice', organization, server);
    setTimeout(() => callback(uuid(), 'Okay'), 0);
  },
};
