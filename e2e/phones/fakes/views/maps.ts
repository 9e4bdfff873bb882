import type { Device } from '../../runtime/Device.ts';
import { SCREEN } from '../../runtime/ViewTree.ts';

/** A map that becomes ready and settles at its initial camera, and stays there. */
export default function fakeMaps(device: Device): void {
  let camera: { center: object } | undefined;
  device.addNativeModule('RNMapsAirModule', {
    getCamera: async () => camera,
    getPointForCoordinate: async () => ({ x: SCREEN.width / 2, y: SCREEN.height / 2 }),
  });
  device.views.behaviours.set(device.isIos ? 'RNMapsGoogleMapView' : 'RNMapsMapView', (view) => {
    camera = view.props.initialCamera as typeof camera;
    device.views.sendLater(view, 'topMapReady');
    device.views.sendLater(view, 'topRegionChangeComplete', { region: camera?.center }, 20);
  });
}
