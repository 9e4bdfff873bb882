import type { Device } from '../../runtime/Device.ts';

export default function fakeLinking(device: Device): void {
  const recordOpen = device.recorded('Linking.openURL');
  device.addNativeModule(device.isIos ? 'LinkingManager' : 'IntentAndroid', {
    getInitialURL: async () => device.options.launchLink ?? null,
    canOpenURL: async () => true,
    openURL: (url: string) => {
      if (url.startsWith('tovu://')) device.timers.setTimeout(() => device.emit('url', { url }));
      return recordOpen(url);
    },
  });
}
