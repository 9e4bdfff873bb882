import type { Device } from '../../runtime/Device.ts';

/** The example address in São Paulo. */
const PHONE_POSITION = { latitude: -23.5563, longitude: -46.6582 };

/** A phone whose owner allows the location when asked. */
export default function fakeLocation(device: Device): void {
  let granted = false;
  const permission = () => ({ granted, canAskAgain: true });
  device.addExpoModule('ExpoLocation', {
    getForegroundPermissionsAsync: async () => permission(),
    requestForegroundPermissionsAsync: async () => {
      granted = true;
      return permission();
    },
    getLastKnownPositionAsync: async () => null,
    getCurrentPositionAsync: async () => ({ coords: PHONE_POSITION, timestamp: Date.now() }),
  });
}
