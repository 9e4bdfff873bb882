import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openSession } from '../server/testing/customers.ts';
import { placeOrder } from '../server/testing/orders.ts';
import type { World } from '../server/world/world.ts';
import { holdAds } from './ads.ts';
import { test } from './journey.ts';
import { control } from './shop.ts';
import { button, openTab, press, pullToRefresh } from './steps.ts';

const firstPlus = (phone: Page) =>
  phone
    .getByTestId('home-screen')
    .getByRole('button', { name: /^Adicionar/ })
    .first();

function skuOnlyInCore({ hubs, offers }: World): string {
  const coreId = 'hub-br-sao-paulo';
  const plus = offers.get(hubs.get(coreId)?.pairedHubId ?? '');
  const core = [...(offers.get(coreId) ?? [])];
  return core.find(([sku, { quantity }]) => quantity > 0 && !plus?.has(sku))?.[0] ?? '';
}

test.for(['android', 'ios'] as const)(
  'on %s a customer tries the plus assortment, and each assortment keeps its cart',
  async (os, { openShop, phone, server }) => {
    await openShop({ os, storage: { numberOfColdStartsSinceTovuPlusNotification: 0 } });
    await phone.getByText('Selecione uma opção').waitFor();
    await press(phone, 'Continuar com o Tovu');
    await press(phone, 'Entendi!');

    // Seeds the stored cart while the app is closed; a running app would overwrite it.
    await phone.goto(`${server.url}/panel/icon.svg`);
    await phone.evaluate(
      (cart) => localStorage.setItem('cart', cart),
      JSON.stringify({ [skuOnlyInCore(server.world)]: [{}] }),
    );
    await phone.goto(`${server.url}/app/?os=${os}`);
    await button(phone, 'Carrinho, 1').waitFor();

    const switchTo = async (choice: string) => {
      await phone.getByTestId('address-widget').click();
      await press(phone, choice);
      await phone.getByText('Selecione uma opção').waitFor({ state: 'detached' });
    };
    // The first time, the cart comes along and loses what plus does not sell.
    await switchTo('Economizar no SuperTovu');
    await phone.getByText('Carrinho atualizado!').waitFor();
    await press(phone, 'Ok');
    await button(phone, 'Agendado').waitFor();
    await firstPlus(phone).click();
    await firstPlus(phone).click();
    await button(phone, 'Carrinho, 2').waitFor();

    await switchTo('Escolher o Tovu');
    await button(phone, 'Carrinho, 1').waitFor();
    await switchTo('Economizar no SuperTovu');
    await button(phone, 'Carrinho, 2').waitFor();
  },
);

test('a pull brings the new order and the rain; back asks before it closes the app', async ({
  openShop,
  phone,
  server,
}) => {
  await control(server, 'set-doors', { doors: 'open' });
  await openShop({ customer: 'Ana' });
  const skeleton = phone.getByRole('progressbar', { name: 'Carregando' });
  await phone.getByTestId('egg-banner-carousel').waitFor();
  await skeleton.waitFor({ state: 'detached' });

  placeOrder(server.world, openSession(server.world, 'Ana').person.id);
  await control(server, 'set-slowdown', { cause: 'rain' });
  await pullToRefresh(phone);
  await phone.getByText('O mau tempo pode causar atrasos').waitFor();
  await phone.getByRole('tab', { name: /Pedidos, 1/ }).waitFor();

  await phone.keyboard.press('Escape');
  await phone.getByText('Fechar o app?').waitFor();
  await press(phone, 'Cancelar');
  expect(await phone.getByTestId('address-widget-text').textContent()).toContain('Rua Augusta');
});

test('the ads of the first lane are in front when home opens', async ({ openShop, phone }) => {
  await openShop({ customer: 'Ana' });
  const lane = phone.getByTestId(/^campaign-swimlane-SINGLE_PRODUCT_SWIMLANE/).first();
  await phone.getByRole('progressbar', { name: 'Carregando' }).waitFor({ state: 'detached' });
  const firstCard = lane.getByTestId('product-card').first();
  await expect.poll(() => firstCard.innerText()).toMatch(/^Ad$/m);
});

test('late ads come behind the cards in view, and in front in a lane below the screen', async ({
  openShop,
  phone,
  server,
}) => {
  const winners: string[] = [];
  let hasAds = false;
  const release = await holdAds(phone, (skus) => {
    const sku = skus.at(-1) ?? '';
    if (hasAds) winners.push(server.world.products.get(sku)?.title2 ?? '');
    return hasAds ? [sku] : [];
  });
  release();
  await phone.clock.install();
  await openShop();
  const lanes = phone.getByTestId(/^campaign-swimlane-SINGLE_PRODUCT_SWIMLANE/);
  const namesIn = (lane: number) =>
    lanes.nth(lane).getByTestId('product-card-title').allTextContents();
  await phone.getByTestId('egg-banner-carousel').waitFor();
  await phone.getByRole('progressbar', { name: 'Carregando' }).waitFor({ state: 'detached' });
  const before = await namesIn(0);

  // Ads are asked for again after an hour.
  hasAds = true;
  await phone.clock.fastForward(61 * 60_000);
  await expect.poll(async () => winners.includes((await namesIn(1))[0] ?? '')).toBe(true);
  const after = await namesIn(0);
  expect(after.slice(0, 3)).toEqual(before.slice(0, 3));
  expect(winners).toContain(after[3]);
});

test('a store that closes while the customer looks at home says so, and moves nothing', async ({
  openShop,
  phone,
  server,
}) => {
  const ETA_INTERVAL_MS = 120_000;
  await control(server, 'set-doors', { doors: 'open' });
  await control(server, 'set-slowdown', { cause: 'none' });
  await phone.clock.install();
  await openShop({ storage: { 'phone.position': { latitude: -23.6, longitude: -46.6 } } });
  const banner = phone.getByTestId('egg-banner-carousel');
  await banner.waitFor();
  await phone.getByRole('progressbar', { name: 'Carregando' }).waitFor({ state: 'detached' });
  await phone.getByText('O endereço de entrega é diferente da sua localização.').waitFor();
  const place = await banner.boundingBox();

  await control(server, 'set-doors', { doors: 'closed' });
  await phone.clock.fastForward(ETA_INTERVAL_MS);
  const notice = phone.getByText('A loja está fechada agora');
  await notice.waitFor();
  expect(await banner.boundingBox()).toEqual(place);
  // Fails if the warning about the address covers it.
  await notice.click({ trial: true });

  // Out of sight, the notice gets its room above the banner.
  await openTab(phone, /Categorias/);
  await openTab(phone, /Início/);
  await expect.poll(async () => (await banner.boundingBox())?.y).toBeGreaterThan(place?.y ?? 0);
  await notice.waitFor();
  await control(server, 'set-doors', { doors: 'clock' });
});
