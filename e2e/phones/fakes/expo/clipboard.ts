import type { Device } from '../../runtime/Device.ts';

export default function fakeClipboard(device: Device): void {
  device.addExpoModule('ExpoClipboard', {
    setStringAsync: device.recorded('ExpoClipboard.setStringAsync', Promise.resolve(true)),
  });
}
