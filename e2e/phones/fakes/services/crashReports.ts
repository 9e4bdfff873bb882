import type { Device } from '../../runtime/Device.ts';
import { recordedMethods } from './firebase.ts';

export default function fakeCrashReports(device: Device): void {
  const methods = ['setUserId', 'recordError', 'logPromise', 'recordErrorPromise'];
  device.addNativeModule(
    'NativeRNFBTurboCrashlytics',
    recordedMethods(device, 'Crashlytics', methods),
    // Without chaining the SDK swallows uncaught exceptions, and no journey would fail on them.
    {
      isCrashlyticsCollectionEnabled: true,
      isCrashlyticsJavascriptExceptionHandlerChainingEnabled: true,
    },
  );
}
