import type { Device } from '../../runtime/Device.ts';
import { SCREEN } from '../../runtime/ViewTree.ts';

export default function fakeSafeArea(device: Device): void {
  const metrics = {
    insets: { top: 24, bottom: 24, left: 0, right: 0 },
    frame: { x: 0, y: 0, width: SCREEN.width, height: SCREEN.height },
  };
  device.addNativeModule('RNCSafeAreaContext', {}, { initialWindowMetrics: metrics });
  device.views.behaviours.set('RNCSafeAreaProvider', (view) =>
    device.views.sendLater(view, 'topInsetsChange', metrics),
  );
}
