import type { Device } from '../../runtime/Device.ts';
import { recordedMethods } from './firebase.ts';

export default function fakeFirebaseAnalytics(device: Device): void {
  device.addNativeModule(
    'NativeRNFBTurboAnalytics',
    recordedMethods(device, 'FirebaseAnalytics', ['logEvent', 'setUserId', 'setUserProperty']),
  );
}
