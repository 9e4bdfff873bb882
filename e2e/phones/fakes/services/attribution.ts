import type { Device } from '../../runtime/Device.ts';

export default function fakeAttribution(device: Device): void {
  device.addNativeModule('RNAppsFlyer', {
    getAppsFlyerUID: (done: (error: null, id: string) => void) => done(null, 'device'),
  });
  device.addNativeModule('PCAppsFlyer');
}
