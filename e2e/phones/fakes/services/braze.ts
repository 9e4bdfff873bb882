import type { Device } from '../../runtime/Device.ts';

export default function fakeBraze(device: Device): void {
  device.addNativeModule('BrazeReactBridge');
}
