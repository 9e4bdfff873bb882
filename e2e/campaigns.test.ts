import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { homeCampaignId } from '../server/testing/campaigns.ts';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';
import { sentCode } from './orders.ts';
import { control } from './shop.ts';
import { continueFromCart, enterCode, press, requestCode, see } from './steps.ts';

/** Longer than a link waits for its campaign once home has loaded. */
const FORGOTTEN_MS = 10_000;

async function dragBanner(phone: Page, distance: number) {
  await phone.getByTestId('egg-banner-carousel-item-0').hover();
  const { y = 0 } = (await phone.getByTestId('egg-banner-carousel').boundingBox()) ?? {};
  const middle = 190;
  await phone.mouse.move(middle - distance / 2, y + 100);
  await phone.mouse.down();
  await phone.mouse.move(middle + distance / 2, y + 100, { steps: 8 });
  await phone.mouse.up();
}

test('a customer swipes back to the last banner of the carousel and opens it', async ({
  phone,
  openShop,
}) => {
  await openShop({ customer: 'Ana' });
  const carousel = phone.getByTestId('egg-banner-carousel');
  const lastTitle = await phone
    .getByTestId('egg-banner-carousel-item-4')
    .getAttribute('aria-label');
  await dragBanner(phone, 180);
  await carousel.getByText(lastTitle ?? '').waitFor();
  // The release must not count as a tap.
  expect(await phone.getByTestId('egg-banner-shape').count()).toBe(0);

  await carousel.getByRole('button', { name: 'EXPLORAR' }).click();
  await phone
    .getByTestId('egg-banner-shape')
    .getByText(lastTitle ?? '')
    .waitFor();
});

test('the ads of a campaign that is pressed on home are in front', async ({ phone, openShop }) => {
  await openShop({ customer: 'Ana' });
  const banner = phone.getByTestId('egg-banner-carousel');
  await phone.getByRole('progressbar', { name: 'Carregando' }).waitFor({ state: 'detached' });
  // The second banner is the first that has ads.
  await dragBanner(phone, -180);
  await banner.getByText('Noite de hambúrguer').waitFor();
  await banner.getByRole('button', { name: 'EXPLORAR' }).click();
  const sheet = phone.getByTestId('dismissable-modal-bottom-sheet-container');
  const firstCard = sheet.getByTestId('product-card').first();
  await expect.poll(() => firstCard.innerText()).toMatch(/^Ad$/m);
});

test.for([
  { title: 'Macarrão à bolonhesa', os: 'android', isHidden: false },
  { title: 'Segredo da casa', os: 'ios', isHidden: true },
] as const)(
  'a link opens $title from a cold start',
  async ({ title, os, isHidden }, { phone, openShop, server }) => {
    const id = homeCampaignId(server.world, title);
    // An earlier launch has stored which campaigns the feed hides.
    const storage = { hiddenCampaignsKey: { [id]: isHidden } };
    await openShop({ os, customer: 'Ana', path: `widgets/${id}`, storage });
    const sheet = phone.getByTestId('dismissable-modal-bottom-sheet-container');
    await sheet.getByRole('heading', { name: title }).last().waitFor();
    await sheet
      .getByRole('button', { name: /^Adicionar/ })
      .first()
      .click();
    await sheet.getByRole('button', { name: /Carrinho/ }).waitFor();
  },
);

test('a link that found no campaign for a guest says so, and opens nothing once they have signed in', async ({
  phone,
  openShop,
  server,
}) => {
  await control(server, 'set-doors', { doors: 'open' });
  await phone.clock.install();
  // Guests see the home of newcomers, which lacks it.
  const id = homeCampaignId(server.world, 'Macarrão à bolonhesa');
  await openShop({ path: `widgets/${id}`, cart: FRUIT });
  await phone.getByTestId('egg-banner-carousel').waitFor();
  await phone.clock.runFor(FORGOTTEN_MS);
  await see(phone, /^Esta campanha não está disponível/);

  await press(phone, /^Carrinho, /);
  await phone.getByTestId('sign-in-button').click();
  await requestCode(phone, '11912345678');
  await enterCode(phone, sentCode(server));
  await continueFromCart(phone);
  await phone.clock.runFor(FORGOTTEN_MS);
  expect(await phone.getByRole('heading', { name: 'Macarrão à bolonhesa' }).count()).toBe(0);
});
