import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSession } from '../server/testing/customers.ts';
import { FRUIT, storageWithCart } from './carts.ts';
import { test } from './journey.ts';
import { sentCode } from './orders.ts';
import { control } from './shop.ts';
import { button, openTab, press, requestCode, see } from './steps.ts';

const PLUS_GONE = 'O SuperTovu ainda não chegou ao endereço que você escolheu';

test.beforeEach(({ server }) => control(server, 'reset'));

/** Leaves the app and comes back to it. */
const returnToApp = (phone: Page) =>
  phone.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

async function chooseAddress(phone: Page, query: string, suggestion: RegExp) {
  await press(phone, 'Editar');
  await phone.getByTestId('address-screen').getByTestId('search-bar-input').fill(query);
  await phone.keyboard.press('Enter');
  await press(phone, suggestion);
  const details = phone.getByTestId('address-complement');
  const map = button(phone, 'Confirmar localização');
  await details.or(map).first().waitFor();
  if (!(await details.isVisible())) await map.click();
  await details.fill('12');
  await phone.getByTestId('save-address-button').click();
}

test('a SuperTovu customer goes on in Tovu when SuperTovu closes, also after a restart', async ({
  openShop,
  phone,
  server,
}) => {
  const { appData } = storageWithCart(server.world, {});
  const plus = { hubId: 'hub-br-sao-paulo-plus', currentAssortment: 'PLUS' };
  await openShop({ storage: { appData: { ...appData, ...plus } } });
  await button(phone, 'Agendado').waitFor();
  await control(server, 'set-serving', { assortment: 'plus', isServing: false });
  await returnToApp(phone);
  await see(phone, PLUS_GONE);
  await press(phone, 'Entendi');
  await button(phone, /^Adicionar /).waitFor();
  expect(await button(phone, 'Agendado').count()).toBe(0);

  await openShop({ storage: { appData: { ...appData, ...plus } } });
  await see(phone, PLUS_GONE);
  await press(phone, 'Entendi');
  await button(phone, /^Adicionar /).waitFor();
  expect(await button(phone, 'Agendado').count()).toBe(0);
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
  await openShop({ storage: storageWithCart(server.world, FRUIT) });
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
