import type { Device } from '../../runtime/Device.ts';

export default function fakeStoreReview(device: Device): void {
  device.addExpoModule('ExpoStoreReview', {
    isAvailableAsync: async () => true,
    requestReview: async () => {},
  });
}
