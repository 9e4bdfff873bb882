import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';
import { openStaffMenu } from './shop.ts';
import { button } from './steps.ts';

async function openPlayground(phone: Page) {
  await openStaffMenu(phone);
  await phone.getByRole('button', { name: 'Playground' }).click();
}

/** Drags from the middle of `target`, and rests before the release so that there is no momentum. */
async function drag(target: Locator, dx: number, dy: number) {
  const page = target.page();
  await target.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + dx, y + height / 2 + dy, { steps: 8 });
  await page.waitForTimeout(150);
  await page.mouse.up();
}

test('lists follow the mouse, snap and refresh, a drag taps nothing, and a double tap selects nothing', async ({
  openShop,
  phone,
}) => {
  await openShop();
  await openPlayground(phone);

  await drag(phone.getByRole('button', { name: 'Page 1' }), -105, 0);
  await phone.getByText('Stopped at page 2').waitFor();
  expect(await phone.getByTestId('playground-pager').evaluate((lane) => lane.scrollLeft)).toBe(200);
  expect(await phone.getByRole('alertdialog').count()).toBe(0);

  // A vertical drag on the lane scrolls the page around it.
  const button = phone.getByRole('button', { name: 'Page 2' });
  const top = async () => (await button.boundingBox())?.y ?? NaN;
  const before = await top();
  await drag(button, 0, -100);
  expect(before - (await top())).toBeCloseTo(100, -1);

  await button.click();
  await phone.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();

  await drag(phone.getByText('Pull to refresh (0)'), 0, 150);
  await phone.getByText('Pull to refresh (1)').waitFor();

  const selected = () => phone.evaluate(() => getSelection()?.toString());
  await phone.getByText('List sheets and modals').dblclick();
  expect(await selected()).toBe('');
  await phone.getByTestId('playground-dialog').click();
  await phone.getByText('Empty your cart?').dblclick();
  expect(await selected()).toBe('');
});

test("an iPhone's modal stops below a status bar that turns light", async ({ openShop, phone }) => {
  await openShop({ os: 'ios' });
  const clockColor = () => phone.locator('time').evaluate((clock) => getComputedStyle(clock).color);
  const white = 'rgb(255, 255, 255)';
  await expect.poll(clockColor).not.toBe(white);

  await openStaffMenu(phone);
  await expect.poll(clockColor).toBe(white);
  await expect.poll(async () => (await phone.locator('.card').boundingBox())?.y).toBe(64);
});

test('a phone that is folded starts the app again in the new size, with the cart', async ({
  openShop,
  phone,
}) => {
  await openShop({ path: 'cart', cart: FRUIT });
  const widthOfCart = async () =>
    (await phone.getByTestId('shopping-cart-container').boundingBox())?.width;
  expect(await widthOfCart()).toBe(375);
  await phone.setViewportSize({ width: 300, height: 700 });
  await phone.waitForEvent('load');
  // The link that opened the cart is used.
  await phone.getByRole('tab', { name: 'Início', selected: true }).waitFor();
  await button(phone, 'Carrinho, 3').waitFor();
});

test("the frame's back button closes the share sheet first, then the screen", async ({
  server,
  openShop,
  phone: page,
}) => {
  await openShop();
  await page.setViewportSize({ width: 1280, height: 900 });
  await page.goto(server.url);
  const app = page.frameLocator('iframe');
  await openStaffMenu(app);
  await app.getByRole('button', { name: 'Playground' }).click();

  // The header keeps clear of the status bar, so the app knows its insets.
  const title = await app.getByRole('heading', { name: 'Playground' }).boundingBox();
  const bar = await app.locator('.status-bar').boundingBox();
  expect(title?.y).toBeGreaterThan((bar?.y ?? NaN) + (bar?.height ?? NaN));

  const shareButton = app.getByRole('button', { name: 'Share sheet' });
  await shareButton.click();
  await app.getByText('Try Tovu!').waitFor();
  const back = page.getByRole('button', { name: 'Back', exact: true });
  await back.click();
  await app.getByText('Try Tovu!').waitFor({ state: 'detached' });
  await shareButton.click({ trial: true });
  await back.click();
  await shareButton.waitFor({ state: 'detached' });
});
