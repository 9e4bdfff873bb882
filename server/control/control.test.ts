// @vitest-environment node
import { beforeEach, expect, test } from 'vitest';
import { type World, createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';

let world: World;
let app: ReturnType<typeof createApp>;

beforeEach(() => {
  world = createWorld();
  app = createApp(world);
});

const get = async (path: string) => app(new Request(`http://localhost${path}`));
const command = async (name: string, input: unknown) =>
  app(
    new Request(`http://localhost/control/${name}`, {
      method: 'POST',
      body: JSON.stringify(input),
    }),
  );

test('an offline phone reaches neither shop nor sign-in, and the controls still answer', async () => {
  await command('set-network', { isOnline: false });
  for (const path of ['/graphql', '/hub-config/graphql', '/api/frontend', '/sign-in/confirm']) {
    expect((await get(path)).status).toBe(503);
  }
  expect(await (await command('set-network', { isOnline: true })).json()).toMatchObject({
    isOnline: true,
  });
  expect((await get('/api/frontend')).status).toBe(200);
});

test('a toggle that is switched off disappears from the proxy’s answer', async () => {
  const names = async () => {
    const { toggles } = (await (await get('/api/frontend')).json()) as {
      toggles: { name: string; variant: { payload?: { type: string; value: string } } }[];
    };
    return toggles;
  };
  const name = 'tovu-app.checkout-payment-method-order';
  await command('set-toggle', { name, enabled: true, payload: { payment_methods_order: ['CTP'] } });
  expect((await names()).find((toggle) => toggle.name === name)?.variant.payload).toEqual({
    type: 'json',
    value: '{"payment_methods_order":["CTP"]}',
  });
  await command('set-toggle', { name, enabled: false });
  expect((await names()).map((toggle) => toggle.name)).not.toContain(name);
});

test('rain slows every rider once, and a reset brings back the first day', async () => {
  const minutes = () => [...world.hubs.values()].map(({ eta }) => eta.mins);
  const before = minutes();
  await command('set-rain', { isRaining: true });
  await command('set-rain', { isRaining: true });
  expect(minutes()).toEqual(before.map((mins) => mins + 20));
  await command('reset', {});
  expect(minutes()).toEqual(before);
});

test('a discount lowers a price and shows the full one, until it ends', async () => {
  const [offer] = [...(world.offers.get('hub-br-sao-paulo')?.values() ?? [])];
  const sku = offer?.sku;
  Object.assign(offer ?? {}, { amount: 9.9, compareAtPrice: null });
  await command('set-discount', { sku, percent: 30 });
  expect(offer).toMatchObject({ amount: 6.93, compareAtPrice: 9.9 });
  await command('set-discount', { sku, percent: 0 });
  expect(offer).toMatchObject({ amount: 9.9, compareAtPrice: null });
});

test.each([
  ['fly', {}, 404, 'Nobody can "fly"'],
  ['constructor', {}, 404, 'Nobody can "constructor"'],
  ['set-doors', { doors: 'ajar' }, 400, '"ajar" is none of clock, open, closed'],
  ['set-stock', { sku: 'x', quantity: 1 }, 400, 'No hub sells "x"'],
  [
    'set-stock',
    { sku: 7890513687173, quantity: -1 },
    400,
    '"-1" is no whole number from 0 to 10000',
  ],
  ['move-order', null, 400, 'There is no order "undefined"'],
])('the command %s %o is refused with %d', async (name, input, status, message) => {
  const answer = await command(name, input);
  expect([answer.status, await answer.json()]).toEqual([status, { message }]);
});
