import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSession } from '../server/testing/customers.ts';
import type { World } from '../server/world/world.ts';
import type { Cart } from '../src/cart/cartRecords.ts';
import { FRUIT, cartOf, storageWithCart } from './carts.ts';
import { chooseCard } from './checkout.ts';
import { test } from './journey.ts';
import { onlyOrder, sentCode } from './orders.ts';
import { control } from './shop.ts';
import {
  button,
  chooseAddress,
  chooseSlot,
  completeOrder,
  continueFromCart,
  openTab,
  press,
  requestCode,
  see,
  skipPictures,
} from './steps.ts';

const PLUS_GONE = 'O SuperTovu ainda não chegou ao endereço que você escolheu';
const CORE_HUB = 'hub-br-sao-paulo';
const PLUS_HUB = `${CORE_HUB}-plus`;
const SOLD_IN_BOTH = { 'Maçã Gala 1 kg': 2, 'Banana Nanica 600 g': 1 };

/** The storage of a SuperTovu customer with a cart. */
const inPlus = (world: World, plusCart: Cart = {}) => {
  const { appData } = storageWithCart(world, {});
  return { appData: { ...appData, hubId: PLUS_HUB, currentAssortment: 'PLUS' }, plusCart };
};

const storedCarts = (phone: Page) =>
  phone.evaluate(() => ['cart', 'plusCart'].map((key) => JSON.parse(localStorage[key] ?? '{}')));

test.beforeEach(({ server }) => control(server, 'reset'));

/** Leaves the app and comes back to it. */
const returnToApp = (phone: Page) =>
  phone.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test('a SuperTovu customer goes on in Tovu when SuperTovu closes, also after a restart', async ({
  openShop,
  phone,
  server,
}) => {
  await openShop({ storage: inPlus(server.world) });
  await button(phone, 'Agendado').waitFor();
  await control(server, 'set-serving', { assortment: 'plus', isServing: false });
  await returnToApp(phone);
  await see(phone, PLUS_GONE);
  await press(phone, 'Entendi');
  await button(phone, /^Adicionar /).waitFor();
  expect(await button(phone, 'Agendado').count()).toBe(0);

  await openShop({ storage: inPlus(server.world) });
  await see(phone, PLUS_GONE);
  await press(phone, 'Entendi');
  await button(phone, /^Adicionar /).waitFor();
  expect(await button(phone, 'Agendado').count()).toBe(0);
});

test.for(['android', 'ios'] as const)(
  'on %s a customer leaves the checkout of SuperTovu to look up a card, and pays the order as it was',
  async (os, { openShop, phone, server }) => {
    await control(server, 'set-doors', { doors: 'open' });
    await skipPictures(phone);
    const plusCart = cartOf(server.world, SOLD_IN_BOTH);
    const storage = inPlus(server.world, plusCart);
    await openShop({ os, customer: 'Ana', path: 'cart', storage });
    await continueFromCart(phone);
    await chooseSlot(phone);

    // Often enough for SuperTovu to count as closed anywhere else.
    const operation = 'hubDataByCoordinatesFromHubConfig';
    await control(server, 'add-fault', { kind: 'empty', operation, count: 2 });
    await returnToApp(phone);
    await expect.poll(() => server.world.faults).toEqual([]);
    await phone.waitForLoadState('networkidle');

    await chooseCard(phone);
    await completeOrder(phone);
    await phone.getByTestId('order-screen').waitFor();
    const order = onlyOrder(server);
    expect(order.hubId).toBe(PLUS_HUB);
    await expect.poll(() => storedCarts(phone)).toEqual([{}, {}]);
  },
);

test('a SuperTovu cart comes along to Tovu, and is whole again when SuperTovu returns', async ({
  openShop,
  phone,
  server,
}) => {
  const { offers } = server.world;
  const plusOnly = [...(offers.get(PLUS_HUB)?.values() ?? [])].find(
    ({ sku, quantity }) => quantity > 0 && !offers.get(CORE_HUB)?.has(sku),
  );
  if (!plusOnly) throw new Error('Tovu sells everything that SuperTovu does');
  const plusCart = { ...cartOf(server.world, SOLD_IN_BOTH), [plusOnly.sku]: [{}] };
  await openShop({ storage: inPlus(server.world, plusCart) });
  await button(phone, 'Carrinho, 4').waitFor();

  await control(server, 'set-serving', { assortment: 'plus', isServing: false });
  await returnToApp(phone);
  await see(phone, PLUS_GONE);
  // The second tap must not answer the next dialog, which opens under the finger.
  await button(phone, 'Entendi').dblclick();
  await see(phone, 'Carrinho atualizado!');
  await see(phone, plusOnly.product.title2);
  await press(phone, 'Ok');
  await button(phone, 'Carrinho, 3').waitFor();

  await control(server, 'set-serving', { assortment: 'plus', isServing: true });
  await returnToApp(phone);
  await button(phone, 'Agendado').waitFor();
  await button(phone, 'Carrinho, 4').waitFor();
  await expect.poll(() => storedCarts(phone)).toEqual([{}, plusCart]);
});

test('SuperTovu is not offered in a town where only Tovu delivers', async ({ openShop, phone }) => {
  await openShop();
  await openTab(phone, /Menu/);
  await button(phone, 'Mudar para o SuperTovu').waitFor();
  await openTab(phone, /Início/);
  await chooseAddress(phone, 'Rua Dom Pedro II, 230', /^Rua Dom Pedro II, 230/);
  await expect
    .poll(() => phone.getByTestId('address-widget-text').textContent())
    .toContain('Rua Dom Pedro II');
  await openTab(phone, /Menu/);
  await see(phone, 'Acesso rápido');
  expect(await button(phone, 'Mudar para o SuperTovu').count()).toBe(0);
});

test("after a move no price is shown until the new hub's have arrived", async ({
  openShop,
  phone,
  server,
}) => {
  await openShop({ cart: FRUIT });
  await button(phone, 'Carrinho, 3').waitFor();
  await control(server, 'set-doors', { doors: 'open' });
  const gate = Promise.withResolvers<void>();
  await phone.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('dynamicProductFields')) await gate.promise;
    await route.fallback();
  });
  await chooseAddress(phone, 'Calle Orizaba, 87', /^Calle Orizaba, 87/);
  await phone.getByRole('progressbar', { name: 'Carregando' }).first().waitFor();
  await button(phone, 'Carrinho, 3').click();
  const subtotal = phone.getByTestId('cart-footer-subtotal-label');
  await expect.poll(() => subtotal.textContent()).toBe('…');
  expect(await phone.getByTestId('continue-to-checkout').isDisabled()).toBe(true);
  gate.resolve();
  await expect.poll(() => subtotal.textContent()).not.toBe('…');
});

test("the next customer's account gets nothing of the address before", async ({
  openShop,
  phone,
  server,
}) => {
  const { addresses } = openSession(server.world, 'Bruno').person;
  const before = structuredClone(addresses);
  await openShop({ customer: 'Ana', path: 'profile' });
  await press(phone, 'Sair');
  await phone.getByTestId('left-modal-btn').click();
  await expect
    .poll(() => phone.evaluate(() => JSON.parse(localStorage.getItem('appData') ?? '{}')))
    .not.toHaveProperty('deliveryAddress.id');

  await phone.goto(`${server.url}/app/login`);
  await requestCode(phone, '11955550101');
  await phone.getByRole('textbox', { name: 'Código' }).fill(sentCode(server));
  await phone.getByRole('tab', { name: /Início/, selected: true }).waitFor();
  await phone.waitForLoadState('networkidle');
  expect(addresses).toEqual(before);
  const stored = await phone.evaluate(() => localStorage.getItem('appData') ?? '');
  expect(JSON.parse(stored).deliveryAddress.aptNumber ?? '').toBe('');
});
