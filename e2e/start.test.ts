import { expect } from 'vitest';
import { test } from './journey.ts';
import { enterAddress } from './shop.ts';

test('a newcomer types an address, and finds shop and cart again the next day', async ({
  server,
  phone: page,
}) => {
  await page.goto(`${server.url}/app`);
  await enterAddress(page);
  await page.getByRole('tablist').waitFor();

  // Seeds the stored cart while the app is closed; a running app would overwrite it.
  const found = await fetch(`${server.url}/control/products?name=leite`);
  const [{ sku }] = (await found.json()) as [{ sku: string }];
  await page.goto(`${server.url}/panel/icon.svg`);
  await page.evaluate(
    (cart) => localStorage.setItem('cart', cart),
    JSON.stringify({ [sku]: [{}, {}] }),
  );

  await page.goto(`${server.url}/app`);
  const cart = page.getByTestId('nav-tab-bar-item-CartScreen');
  await expect.poll(() => cart.textContent()).toContain('2');
});

test('in a desktop browser the app keeps the size of a phone', async ({ server, browser }) => {
  const page = await browser.newPage({ viewport: { width: 1440, height: 900 } });
  await page.goto(`${server.url}/app`);
  const start = page.frameLocator('iframe').getByRole('button', { name: 'Usar minha localização' });
  expect((await start.boundingBox())?.width).toBeLessThan(390);
  await page.close();
});

test('a regular starts at home, signed in', async ({ openShop, phone }) => {
  await openShop({ customer: 'Ana', os: 'ios' });
  await phone.getByRole('tab', { name: 'Início', selected: true }).waitFor();
  const storedUser = await phone.evaluate(() => localStorage.getItem('storedUser'));
  expect(storedUser).toContain('phone');
});
