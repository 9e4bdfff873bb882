import type { Device } from '../../runtime/Device.ts';

export default function fakeImage(device: Device): void {
  device.addExpoModule('ExpoImage', { Image: class {}, prefetch: async () => true });
}
