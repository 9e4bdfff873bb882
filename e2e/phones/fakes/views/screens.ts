import type { Device } from '../../runtime/Device.ts';

export default function fakeScreens(device: Device): void {
  device.addNativeModule('RNSModule');
  // The navigator takes these for the start and the end of a screen's transition.
  device.views.behaviours.set('RNSScreen', (view) => {
    device.views.sendLater(view, 'topWillAppear');
    device.views.sendLater(view, 'topAppear');
  });
}
