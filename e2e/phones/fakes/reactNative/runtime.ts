import type { Device } from '../../runtime/Device.ts';
import { FRAME_MS } from '../../runtime/timers.ts';

const CONSOLE_WARN_LEVEL = 2;
/** The app's logger prints every level with `console.log`. */
const LOGGED_PROBLEM = /\| (ERROR|WARN) \|/;

interface Exception {
  message: string;
  stack: { methodName: string; lineNumber: number }[];
}

/** React Native's JavaScript host: module registry, timers, console and uncaught exceptions. */
export default function fakeRuntime(device: Device): void {
  const { timers } = device;
  Object.assign(device.realm, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: () => unknown) =>
      device.callableModules.set(name, load),
    nativeModuleProxy: device.nativeModules,
    nativePerformanceNow: Date.now,
    nativeLoggingHook: (text: string, level: number) => {
      if (process.env.PHONE_LOG) console.log(text);
      if (level >= CONSOLE_WARN_LEVEL || LOGGED_PROBLEM.test(text)) device.reportProblem(text);
    },
    setTimeout: timers.setTimeout,
    setInterval: timers.setInterval,
    clearTimeout: timers.clear,
    clearInterval: timers.clear,
    requestAnimationFrame: (onFrame: (time: number) => void) =>
      timers.setTimeout(() => onFrame(Date.now()), FRAME_MS),
    cancelAnimationFrame: timers.clear,
  });

  device.addNativeModule('ExceptionsManager', {
    reportException: ({ message, stack }: Exception) => {
      const frames = stack.slice(0, 6).map((at) => `  ${at.methodName}, line ${at.lineNumber}`);
      device.reportProblem([message, ...frames].join('\n'));
    },
  });
  device.addNativeModule('NativeMicrotasksCxx', {
    queueMicrotask: (task: () => void) =>
      void Promise.resolve()
        .then(task)
        .catch((error: unknown) => device.reportProblem(error)),
  });
  device.addNativeModule('NativeIdleCallbacksCxx', {
    requestIdleCallback: (onIdle: (deadline: object) => void) =>
      timers.setTimeout(() => onIdle({ didTimeout: false, timeRemaining: () => 50 })),
    cancelIdleCallback: timers.clear,
  });
  device.addNativeModule('NativePerformanceCxx', {
    now: Date.now,
    timeOrigin: () => 0,
    getSupportedPerformanceEntryTypes: () => [],
  });
  // Each flag is a method; returning undefined selects its default.
  device.nativeModules.NativeReactNativeFeatureFlagsCxx = new Proxy({}, { get: () => () => {} });
}
