import { expect } from 'vitest';
import type { RunningServer } from '../../server/http/listen.ts';
import { test } from './journey.ts';
import type { Device } from './runtime/Device.ts';

const productionSettings = ({ url }: RunningServer) => ({
  ENV: 'PRODUCTION',
  API_URL: `${url}/graphql`,
  HUBCONFIG_URL: `${url}/hub-config/graphql`,
  TOGGLE_PROXY_URL: `${url}/api/frontend`,
  PLACES_URL: `${url}/maps`,
  GEOCODING_URL: url,
  DATADOG_TOKEN: 'token',
  ANDROID_CERTIFICATE: 'AB:CD',
});

/** An installed update replaces the manifest that the app was built with. */
const installUpdate = (device: Device) =>
  device.addExpoModule('ExpoUpdates', {
    isEnabled: true,
    manifest: { id: 'update', metadata: {}, extra: {} },
    checkForUpdateAsync: async () => ({ isAvailable: false }),
  });

test.for([
  ['as installed', undefined],
  ['after an update', installUpdate],
] as const)('a production build, %s, stays one', async ([, prepare], { openShop, server }) => {
  const settings = productionSettings(server);
  const phone = await openShop({ customer: 'Ana', prepare, settings });
  await phone.find({ role: 'tab', name: 'Início', selected: true });
  expect(phone.device.callsTo('DdSdk.initialize')).toMatchObject([
    [{ clientToken: 'token', env: 'PRODUCTION' }],
  ]);
});

test('the remote log does not learn where a customer lives', async ({ openApp, server }) => {
  const phone = await openApp({ settings: productionSettings(server) });
  const { device } = phone;
  await phone.tap('Usar minha localização');
  await phone.tap({ testID: 'confirm-location' });
  await phone.type({ testID: 'address-complement' }, 'Casa 7B');
  server.world.faults.push({
    kind: 'graphql-error',
    operation: '*',
    count: 100,
    delayMs: 0,
    message: 'Out of order',
  });
  await phone.tap({ testID: 'save-address-button' });
  await phone.find({ role: 'tab', name: 'Início', selected: true });
  const lines = () =>
    ['info', 'warn', 'error'].flatMap((level) => device.callsTo(`DdLogs.${level}`));
  await phone.until(() => expect(lines().flat().join('\n')).toContain('Out of order'));
  expect(lines().flat().join('\n')).not.toMatch(/7B|Paulista|-23\.|-46\./);
});

test('a request for places says which app sends it', async ({ openApp, server }) => {
  const phone = await openApp({ settings: productionSettings(server) });
  const { device } = phone;
  await phone.tap('Usar minha localização');
  await phone.find({ testID: 'confirm-location' });
  const geocoding = () =>
    device.callsTo('fetch').find(([url]) => String(url).includes('/geocode/'));
  await phone.until(() => expect(geocoding()).toBeDefined());
  expect(geocoding()?.[1]).toMatchObject(
    device.isIos
      ? { 'x-ios-bundle-identifier': 'app.tovu' }
      : { 'x-android-package': 'app.tovu', 'x-android-cert': 'ABCD' },
  );
});
