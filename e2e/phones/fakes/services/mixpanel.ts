import type { Device } from '../../runtime/Device.ts';

export default function fakeMixpanel(device: Device): void {
  device.addNativeModule('MixpanelReactNative', { getDistinctId: async () => 'device' });
}
