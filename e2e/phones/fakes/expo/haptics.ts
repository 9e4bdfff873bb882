import type { Device } from '../../runtime/Device.ts';

export default function fakeHaptics(device: Device): void {
  device.addExpoModule('ExpoHaptics');
}
