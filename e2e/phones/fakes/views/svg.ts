import type { Device } from '../../runtime/Device.ts';

export default function fakeSvg(device: Device): void {
  device.addNativeModule('RNSVGSvgViewModule');
  device.addNativeModule('RNSVGRenderableModule');
}
