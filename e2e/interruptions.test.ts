import { expect } from 'vitest';
import { test } from './journey.ts';
import { control } from './shop.ts';
import { press, see } from './steps.ts';

test('a notification tapped during the splash opens its screen afterwards', async ({
  phone,
  openShop,
}) => {
  await openShop();
  // While the clock stands still the splash lasts, however slow the machine is.
  await phone.clock.install();
  await phone.clock.pauseAt(Date.now() + 60_000);
  await phone.reload();
  await phone.evaluate(() => {
    const notification = { payload: { ab_uri: 'tovu://cart' } };
    window.postMessage({ kind: 'push opened', notification }, window.location.origin);
  });
  expect(await phone.getByRole('tablist').count()).toBe(0);
  await phone.clock.resume();
  await expect.poll(() => phone.locator('[inert] [role=tablist]').count()).toBe(1);
});

test('the keyboard cannot leave the update dialog of an outdated iPhone', async ({
  server,
  phone,
  openShop,
}) => {
  const versions = server.world.appVersions.get('ios');
  if (versions) versions.min = '99.0.0';
  await openShop({ os: 'ios' });
  await phone.getByRole('button', { name: 'Atualizar' }).waitFor();

  const focused = new Set<string | undefined>();
  for (let press = 0; press < 8; press += 1) {
    await phone.keyboard.press('Tab');
    for (const text of await phone.locator(':focus').allTextContents()) focused.add(text);
  }
  expect([...focused].filter(Boolean)).toEqual(['Atualizar']);
});

test('requests that get no response end in a way to ask again, which works at once', async ({
  server,
  phone,
  openShop,
}) => {
  await openShop({ customer: 'Ana' });
  for (const [operation, count] of Object.entries({
    // Of both assortments, and each is repeated once by itself.
    allCategories: 100,
    GetUserProfile: 1,
    activeOrders: 1,
  })) {
    await control(server, 'add-fault', { kind: 'no-response', operation, count });
  }
  await phone.goto(`${server.url}/app/categories`);
  await see(phone, 'Algo deu errado. Tente novamente.');
  await control(server, 'clear-faults');
  await press(phone, 'Tentar novamente');
  await phone.getByRole('button', { name: 'Frutas' }).waitFor({ timeout: 5000 });

  for (const [operation, count] of Object.entries({
    // After a second one in a row, no store delivers to the address.
    hubDataByCoordinatesFromHubConfig: 1,
    // As often as a failed request is sent, and once more.
    CheckUserV2: 4,
    allCategories: 4,
    dynamicProductFields: 4,
  })) {
    await control(server, 'add-fault', { kind: 'empty', operation, count });
  }
  await phone.reload();
  await phone.getByRole('button', { name: 'Frutas' }).waitFor();
});
