import { NativeModules } from 'react-native';
import type { ProfilerCallback } from './deviceProfilerTypes';

export type { ProfilerCallback };

interface Profiler {
  profileDevice: (organization: string, server: string, callback: ProfilerCallback) => void;
}

const missingModule: Profiler = {
  profileDevice: (_organization, _server, callback) => callback('', 'The profiler is missing'),
};

/** Device profiling for fraud prevention; a build may lack the native module. */
export const deviceProfiler: Profiler =
  (NativeModules.SignifydProfiler as Profiler | undefined) ?? missingModule;
