import type { Device } from '../../runtime/Device.ts';

export default function fakeClipboard(device: Device): void {
  device.addExpoModule('ExpoClipboard', {
    getStringAsync: async () => '',
    setStringAsync: device.recorded('ExpoClipboard.setStringAsync', Promise.resolve(true)),
  });
}
