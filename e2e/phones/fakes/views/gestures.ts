import type { Device } from '../../runtime/Device.ts';

/** Gestures are set up, but never recognised. */
export default function fakeGestures(device: Device): void {
  device.addNativeModule('RNGestureHandlerModule', { installUIRuntimeBindings: () => true });
}
