import type { Device } from '../../runtime/Device.ts';

/** Firebase enumerates the methods of its modules, so each that the app uses must be named. */
export function recordedMethods(device: Device, module: string, names: string[]) {
  return Object.fromEntries(names.map((name) => [name, device.recorded(`${module}.${name}`)]));
}

export const FIREBASE_APP_NAME = '[DEFAULT]';

export default function fakeFirebase(device: Device): void {
  device.addNativeModule(
    'NativeRNFBTurboApp',
    recordedMethods(device, 'Firebase', [
      'eventsNotifyReady',
      'eventsAddListener',
      'eventsRemoveListener',
      'addListener',
      'removeListeners',
    ]),
    {
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: FIREBASE_APP_NAME }, options: {} }],
      FIREBASE_RAW_JSON: '{}',
    },
  );
}
