import type { Device } from '../../runtime/Device.ts';

/** A build without an update address. */
export default function fakeUpdates(device: Device): void {
  device.addExpoModule('ExpoUpdates', { isEnabled: false });
}
