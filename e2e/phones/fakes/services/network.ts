import type { Device } from '../../runtime/Device.ts';

export default function fakeNetwork(device: Device): void {
  const state = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };
  device.addNativeModule('RNCNetInfo', { getCurrentState: async () => state });
}
