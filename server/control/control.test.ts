// @vitest-environment node
import { beforeEach, expect, test } from 'vitest';
import { createApp } from '../http/createApp.ts';
import { createAsk } from '../testing/ask.ts';
import { nowOf } from '../world/clock.ts';
import type { Order } from '../world/orders.ts';
import { type World, createWorld } from '../world/world.ts';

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

test('a toggle that is switched off disappears from the proxy’s response', async () => {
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

test('one slowdown replaces another without adding up, and a reset ends it', async () => {
  const eta = () => world.hubs.get('hub-br-sao-paulo')?.eta;
  for (const [cause, type, mins] of [
    ['rain', 'SEVERE_WEATHER', 34],
    ['rain', 'SEVERE_WEATHER', 34],
    ['traffic', 'ACCIDENT_HEAVY_TRAFFIC', 29],
    ['none', 'DEFAULT', 14],
    ['demand', 'SURGE_IN_DEMAND', 24],
  ]) {
    await command('set-slowdown', { cause });
    expect(eta()).toMatchObject({ type, mins });
  }
  await command('reset', {});
  expect(eta()).toEqual({ type: 'DEFAULT', mins: 14, comment: '' });
});

test('advancing the clock expires codes and moves the slots', async () => {
  const post = (path: string, body: object) =>
    app(new Request(`http://localhost${path}`, { method: 'POST', body: JSON.stringify(body) }));
  const phoneNumber = '+5511987654321';
  const { verificationId } = await (await post('/sign-in/send-code', { phoneNumber })).json();
  await command('advance-clock', { minutes: 2 * 24 * 60 });

  const code = world.textMessages[0]?.code;
  const confirmation = await post('/sign-in/confirm', { verificationId, code });
  expect(await confirmation.json()).toMatchObject({ code: 'auth/code-expired' });
  const { data } = await createAsk(world)('{ slots(hubId: "hub-br-sao-paulo") { begin_date } }');
  expect(Date.parse(data.slots[0].begin_date)).toBeGreaterThan(Date.now() + 2 * 86_400_000);
});

test('any request brings unfinished orders up to date, though it reads none', async () => {
  const [order] = [...world.orders.values()] as [Order];
  Object.assign(order, { stage: 'placed', stageSince: nowOf(world) });
  world.clockOffsetMs = 86_400_000;
  await get('/api/frontend');
  expect(order.stage).toBe('fulfilled');
});

test('settings change for a hub and its pair, all of them or none', async () => {
  const hubId = 'hub-br-sao-paulo';
  const settings = { orderMinAmount: 35, POS_EnablePayment: true };
  await command('set-hub-settings', { hubId, settings });
  await command('set-hub-settings', { hubId, settings: { orderMinAmount: 1, typo: true } });
  await command('set-delivery-mode', { hubId, mode: 'INSTANT' });
  expect(
    [...world.hubs.values()].map(({ hubConfiguration, paymentConfiguration }) => [
      hubConfiguration.orderMinAmount,
      hubConfiguration.deliveryMode,
      paymentConfiguration.POS_EnablePayment,
    ]),
  ).toEqual([
    [35, 'INSTANT', true],
    [35, 'INSTANT', true],
    [80, 'INSTANT_OR_SCHEDULED', false],
    [80, 'INSTANT_OR_SCHEDULED', false],
  ]);
});

test('the minimum app version reaches the version query', async () => {
  await command('set-min-version', { version: '42.0.0' });
  const query = '{ versionByPlatformAndCode(platform: "ios", isoCode: "BR") { min } }';
  expect((await createAsk(world)(query)).data.versionByPlatformAndCode.min).toBe('42.0.0');
});

test('expiring one customer’s token leaves the others signed in', async () => {
  const [ana, other] = [...world.people.keys()].map((id) => createAsk(world, id));
  const query = '{ checkUserV2 { profileStatus } }';
  await command('expire-token', { customer: 'Ana' });
  expect((await ana?.(query))?.errors?.[0]?.message).toContain('Sign in first');
  expect(await other?.(query)).not.toHaveProperty('errors');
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
  ['fly', {}, 'There is no command "fly"'],
  ['constructor', {}, 'There is no command "constructor"'],
  ['set-doors', { doors: 'ajar' }, 'Expected one of clock, open, closed, got "ajar"'],
  ['set-stock', { sku: 'x', quantity: 1 }, 'No hub sells "x"'],
  ['set-stock', { sku: 'x', quantity: -1 }, 'Expected a whole number from 0 to 10000, got -1'],
  ['move-order', null, 'Expected a text, got nothing'],
  ['move-order', { orderId: { toString: 1 } }, 'Expected a text, got {"toString":1}'],
  ['advance-clock', { minutes: -5 }, 'Expected a whole number from 1 to 527040, got -5'],
  ['set-hub-settings', { settings: { tipsEnabled: 'no' } }, '"tipsEnabled" takes a boolean'],
  ['set-hub-settings', { settings: { constructor: 1 } }, 'There is no hub setting "constructor"'],
  ['set-min-version', { version: 'new' }, 'Write the version as 1.2.3'],
  ['expire-token', { customer: 'Nobody' }, 'There is no customer "Nobody"'],
])('the command %s %j is refused', async (name, input, message) => {
  const response = await command(name, input);
  expect([response.status, await response.json()]).toEqual([400, { message }]);
});
