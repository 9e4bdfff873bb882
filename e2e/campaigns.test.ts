import { expect } from 'vitest';
import { homeCampaignId } from '../server/testing/campaigns.ts';
import { test } from './journey.ts';

test('a customer swipes back to the last banner of the carousel and opens it', async ({
  phone,
  openShop,
}) => {
  await openShop({ customer: 'Ana' });
  const carousel = phone.getByTestId('egg-banner-carousel');
  const lastTitle = await phone
    .getByTestId('egg-banner-carousel-item-4')
    .getAttribute('aria-label');
  await phone.getByTestId('egg-banner-carousel-item-0').hover();
  const { y = 0 } = (await carousel.boundingBox()) ?? {};

  await phone.mouse.move(100, y + 100);
  await phone.mouse.down();
  await phone.mouse.move(280, y + 100, { steps: 8 });
  await phone.mouse.up();
  await carousel.getByText(lastTitle ?? '').waitFor();
  // The release must not count as a tap.
  expect(await phone.getByTestId('egg-banner-shape').count()).toBe(0);

  await carousel.getByRole('button', { name: 'EXPLORAR' }).click();
  await phone
    .getByTestId('egg-banner-shape')
    .getByText(lastTitle ?? '')
    .waitFor();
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
