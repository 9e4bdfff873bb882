import type { Device } from '../../runtime/Device.ts';

export default function fakeBraze(device: Device): void {
  device.addNativeModule('BrazeReactBridge', {
    getInitialPushPayload: (callback: (error: null, payload: null) => void) => callback(null, null),
  });
}
