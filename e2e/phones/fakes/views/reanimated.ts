import type { Device } from '../../runtime/Device.ts';

/** Animations run on the UI thread of `worklets.ts`; their values do not reach the views. */
export default function fakeReanimated(device: Device): void {
  const members: Record<PropertyKey, unknown> = {
    getStaticFeatureFlag: () => false,
    getSettledUpdates: () => [],
  };
  device.realm.__reanimatedModuleProxy = new Proxy(members, {
    get: (target, key) => target[key] ?? (() => {}),
  });
  device.realm._REANIMATED_IS_REDUCED_MOTION = false;
  device.addNativeModule('ReanimatedModule', { installTurboModule: () => true });
}
