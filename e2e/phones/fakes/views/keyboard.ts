import type { Device } from '../../runtime/Device.ts';

/** The keyboard never shows. */
export default function fakeKeyboard(device: Device): void {
  device.addNativeModule('KeyboardController', {}, { keyboardBorderRadius: 0 });
}
