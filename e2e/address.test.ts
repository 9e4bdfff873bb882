import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RunningServer } from '../server/http/listen.ts';
import { openSession } from '../server/testing/customers.ts';
import { FRUIT, storageWithCart } from './carts.ts';
import { test } from './journey.ts';
import { newOrders, onlyOrder, sentCode } from './orders.ts';
import { control, enterAddress, openShop } from './shop.ts';
import {
  completeOrder,
  continueFromCart,
  enterCode,
  openTab,
  press,
  requestCode,
  see,
} from './steps.ts';

/** From the map, where the address is found, to the shop. */
async function saveFoundAddress(phone: Page) {
  await press(phone, 'Confirmar localização');
  await phone.getByTestId('address-complement').fill('42');
  await press(phone, 'Salvar e continuar');
  await phone.getByTestId('core-selection-button').waitFor();
}

test('a newcomer finds the door on the map, and is in the shop', async ({ server, phone }) => {
  const field = phone.getByTestId('input-address');
  // The delivery areas can arrive before the map's script does.
  const areas = phone.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('allPolygons')),
  );
  await phone.route('**/browserMap-*.js', (route) => areas.then(() => route.continue()));
  await phone.goto(`${server.url}/app`);
  await press(phone, 'Usar minha localização');

  // The location is refused first, and then allowed in the settings.
  await press(phone, 'Não permitir');
  await press(phone, 'Configurações');
  await press(phone, 'Permitir');
  await expect.poll(() => field.inputValue()).toContain('Rua Augusta, 1500');

  await phone.mouse.move(180, 200);
  await phone.mouse.down();
  await phone.mouse.move(100, 300, { steps: 10 });
  await phone.mouse.up();
  await expect.poll(() => field.inputValue()).not.toContain('Rua Augusta, 1500');

  await field.fill('oscar freire 900');
  await phone.getByRole('button', { name: /^Rua Oscar Freire, 900/ }).click();
  await saveFoundAddress(phone);
  await expect
    .poll(() => phone.evaluate(() => JSON.parse(localStorage.getItem('appData') ?? '{}')))
    .toMatchObject({ deliveryAddress: { street: '900', aptNumber: '42', lat: -23.5629 } });
});

test('an address that is typed on the map without a pick is the one confirmed', async ({
  server,
  phone,
}) => {
  await phone.addInitScript(() => localStorage.setItem('phone.permission.location', '"granted"'));
  await phone.goto(`${server.url}/app?os=ios`);
  await press(phone, 'Usar minha localização');
  const field = phone.getByTestId('input-address');
  await expect.poll(() => field.inputValue()).toContain('Rua Augusta, 1500');

  // The suggestions come too late.
  await control(server, 'add-fault', { kind: 'delay', operation: '/maps/v1', delayMs: 1000 });
  await field.fill('R. Oscar Freire 900 apto 42');
  await field.press('Enter');
  await saveFoundAddress(phone);
  await expect
    .poll(() => phone.evaluate(() => JSON.parse(localStorage.getItem('appData') ?? '{}')))
    .toMatchObject({ deliveryAddress: { route: 'Rua Oscar Freire', street: '900' } });
});

test('the map can be left while it still zooms', async ({ server, phone }) => {
  await phone.addInitScript(() => localStorage.setItem('phone.permission.location', '"granted"'));
  await phone.clock.install();
  await phone.goto(`${server.url}/app`);
  await press(phone, 'Usar minha localização');
  await expect.poll(() => phone.getByTestId('input-address').inputValue()).toContain('Augusta');

  // The zoom then ends by its timer alone, which the stopped clock holds back.
  await phone.addStyleTag({ content: '.leaflet-container * { transition: none !important }' });
  await phone.clock.pauseAt(Date.now() + 60_000);
  await phone.mouse.move(180, 200);
  await phone.mouse.wheel(0, 400);
  const runUntil = (selector: string, count: number) =>
    expect
      .poll(() => phone.clock.runFor(10).then(() => phone.locator(selector).count()))
      .toBe(count);
  await runUntil('.leaflet-zoom-anim', 1);
  await phone.keyboard.press('Escape');
  await runUntil('.leaflet-map-pane', 0);
  await phone.clock.runFor(1000);
});

test("a customer's first address is saved in the account, once", async ({ server, phone }) => {
  const { person, token } = openSession(server.world, 'Bruno');
  await phone.addInitScript((stored) => localStorage.setItem('signIn.token', stored), token);
  await phone.goto(`${server.url}/app?os=ios`);
  await enterAddress(phone);
  // The first visit of the home screen offers the choice of assortment.
  await phone.getByTestId('core-selection-button').click();
  await phone.getByRole('button', { name: 'Entendi!' }).click();

  await phone.getByRole('button', { name: 'Editar', exact: true }).click();
  await phone.getByRole('button', { name: 'Opções de Casa' }).waitFor();
  expect(person.addresses).toMatchObject([{ street: '1500', aptNumber: '12', isActive: true }]);
});

/** The storage of a phone on which Ana has chosen her home and filled a cart. */
function anasPhone({ world }: RunningServer) {
  const { appData, cart } = storageWithCart(world, FRUIT);
  const [deliveryAddress] = structuredClone(openSession(world, 'Ana').person.addresses);
  return { appData: { ...appData, deliveryAddress }, cart };
}

async function openAddress(phone: Page, label: string) {
  await press(phone, 'Editar');
  await press(phone, `Opções de ${label}`);
}

test('a flat that is corrected on one phone gets the order of the other', async ({
  server,
  phone,
  browser,
}) => {
  const storage = anasPhone(server);
  await openShop(phone, server, { customer: 'Ana', storage });
  const other = await browser.newPage({ viewport: { width: 375, height: 812 } });
  await openShop(other, server, { customer: 'Ana', storage, os: 'ios' });
  await openAddress(other, 'Casa');
  await press(other, 'Editar');
  await press(other, 'Confirmar localização');
  await other.getByTestId('address-complement').fill('42 B');
  await press(other, 'Salvar e continuar');
  await other.getByRole('tab', { name: /Início/, selected: true }).waitFor();
  await other.close();

  await press(phone, 'Carrinho, 3');
  await continueFromCart(phone);
  expect(newOrders(server).at(-1)?.shippingAddress).toMatchObject({
    street: 'Rua Oscar Freire',
    apartmentNumber: '42 B',
  });
});

test('after a sign-out, the next customer sees their own address before they pay', async ({
  server,
  phone,
}) => {
  await openShop(phone, server, {
    customer: 'Ana',
    storage: anasPhone(server),
    path: 'profile',
    os: 'ios',
  });
  await press(phone, 'Sair');
  await phone.getByTestId('left-modal-btn').click();
  await openTab(phone, /Início/);
  await press(phone, 'Carrinho, 3');
  await continueFromCart(phone, 'phone-number-input');
  await requestCode(phone, '11955550110');
  await enterCode(phone, sentCode(server));

  await see(phone, 'Entrega em Rua Harmonia, 140, 11');
  await press(phone, 'Ok');
  await continueFromCart(phone);
  await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor({ state: 'attached' });
  expect(onlyOrder(server).shippingAddress).toMatchObject({
    firstName: 'Renata',
    street: 'Rua Harmonia',
    apartmentNumber: '11',
  });
});
