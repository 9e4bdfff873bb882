import { expect } from 'vitest';
import { test } from './journey.ts';
import { enterAddress } from './shop.ts';

test('a link opens its screen, once an address is chosen or at once if there is one', async ({
  server,
  phone: page,
}) => {
  const title = (screen: string) => page.getByText(screen, { exact: true });

  await page.goto(`${server.url}/app/cart`);
  await enterAddress(page);
  await page.getByTestId('shopping-cart-container').waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Início', selected: true }).waitFor();

  await page.goto(`${server.url}/app/categories/bakery`);
  await title('PADARIA').waitFor();
  await page.getByRole('tab', { name: 'Categorias', selected: true }).waitFor();
  // The link is removed from the URL, so a reload opens home.
  expect(page.url()).toBe(`${server.url}/app/`);
  await page.reload();
  await page.getByRole('tab', { name: 'Início', selected: true }).waitFor();
});
