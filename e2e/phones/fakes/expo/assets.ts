import type { Device } from '../../runtime/Device.ts';

export default function fakeAssets(device: Device): void {
  device.addExpoModule('ExpoAsset', { downloadAsync: async (url: string) => url });
  device.addExpoModule('ExpoFontLoader', { getLoadedFonts: () => [] });
}
