import { randomUUID } from 'node:crypto';
import type { Device } from '../../runtime/Device.ts';
import { ExpoEventEmitter, ExpoSharedObject } from '../../runtime/ExpoEventEmitter.ts';

/** Expo's module registry, and the app's manifest. */
export default function fakeExpoCore(device: Device): void {
  device.realm.expo = {
    modules: device.expoModules,
    EventEmitter: ExpoEventEmitter,
    NativeModule: class extends ExpoEventEmitter {},
    SharedObject: ExpoSharedObject,
    SharedRef: class extends ExpoSharedObject {},
    uuidv4: randomUUID,
    reloadAppAsync: device.recorded('expo.reloadAppAsync'),
    getViewConfig: () => ({ validAttributes: { source: true }, directEventTypes: {} }),
  };

  device.addExpoModule('ExponentConstants', { executionEnvironment: 'bare', manifest: {} });
  device.addExpoModule('ExpoApplication', {
    applicationId: 'app.tovu',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
  });
}
