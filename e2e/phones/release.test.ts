import { expect } from 'vitest';
import { test } from './journey.ts';
import type { Device } from './runtime/Device.ts';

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
  const phone = await openShop({
    customer: 'Ana',
    prepare,
    settings: {
      ENV: 'PRODUCTION',
      API_URL: `${server.url}/graphql`,
      HUBCONFIG_URL: `${server.url}/hub-config/graphql`,
      TOGGLE_PROXY_URL: `${server.url}/api/frontend`,
      DATADOG_TOKEN: 'token',
    },
  });
  const { device } = phone;
  await phone.find({ role: 'tab', name: 'Início', selected: true });
  expect(device.callsTo('DdSdk.initialize')).toMatchObject([
    [{ clientToken: 'token', env: 'PRODUCTION' }],
  ]);
  expect(device.callsTo('DdLogs.info').flat().join('\n')).toContain('Datadog Init');
});
