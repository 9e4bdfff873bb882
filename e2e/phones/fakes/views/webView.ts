import type { Device } from '../../runtime/Device.ts';

/** A web view that loads nothing; journeys send its events themselves. */
export default function fakeWebView(device: Device): void {
  device.addNativeModule('RNCWebViewModule', {
    isFileUploadSupported: async () => true,
    shouldStartLoadWithLockIdentifier: () => undefined,
  });
}
