import type { Device } from '../../runtime/Device.ts';

export default function fakeTrackingPermission(device: Device): void {
  if (!device.isIos) return;
  device.addExpoModule('ExpoTrackingTransparency', {
    requestPermissionsAsync: async () => ({ status: 'denied' }),
  });
}
