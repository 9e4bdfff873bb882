import type { Device } from '../../runtime/Device.ts';

export default function fakeWebBrowser(device: Device): void {
  device.addExpoModule('ExpoWebBrowser');
}
