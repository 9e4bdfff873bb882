import type { Device } from '../../runtime/Device.ts';

export default function fakeRemoteLogs(device: Device): void {
  for (const name of ['DdSdk', 'DdLogs', 'DdRum', 'DdTrace']) device.addNativeModule(name);
}
