import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { holdAds } from './ads.ts';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';
import { skipPictures } from './steps.ts';

/** For the renders that follow a response. */
const AFTERMATH_MS = 1500;

/** Until then an empty row may still close. */
const FIRST_AIM_MS = 1000;

const placesIn = (list: Locator) =>
  list.getByTestId('product-card-title').evaluateAll((titles) =>
    titles.map((title) => {
      const { x, y } = title.getBoundingClientRect();
      return { name: title.textContent, x, y };
    }),
  );

/** Of the cards that a customer can aim at; others may come from the end of the list. */
const firstCards = async (list: Locator) => (await placesIn(list)).slice(0, 6);

test.beforeEach(({ phone }) => skipPictures(phone));

test('the first category keeps its products in place when it proves to have no ads', async ({
  openShop,
  phone,
}) => {
  const release = await holdAds(phone, () => []);
  await openShop({ path: 'categories/fruit' });
  const list = phone.getByTestId('category-products-list');
  await list.getByTestId('product-card-title').first().waitFor();
  await phone.getByTestId('category-screen-placeholders').waitFor({ state: 'detached' });
  await phone.waitForTimeout(FIRST_AIM_MS);
  const before = await firstCards(list);
  release();
  await phone.waitForTimeout(AFTERMATH_MS);
  expect(await placesIn(list)).toEqual(expect.arrayContaining(before));
});

/** From now on only `runFor` moves the time: the app waits for ads for two seconds, however slow it is. */
async function stopClock(phone: Page) {
  const now = await phone.evaluate(() => Date.now());
  await phone.clock.pauseAt(now + 3000);
}

test.for([
  { name: 'three late ads fill', count: 3 },
  { name: 'two late ads and the last product fill', count: 2 },
  { name: 'there are no ads for', count: 0 },
])(
  'the last offers stay in place when $name the row above them',
  async ({ count }, { openShop, phone }) => {
    await phone.clock.install();
    await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT });
    await phone.getByTestId('campaign-swimlane-CART_RECOMMENDED_PRODUCTS').waitFor();
    const release = await holdAds(phone, (skus) => skus.slice(0, count));
    await stopClock(phone);
    await phone.getByTestId('continue-to-checkout').click();
    await phone.clock.runFor(FIRST_AIM_MS);
    const sheet = phone.getByRole('dialog');
    await sheet.getByTestId('product-card-title').first().waitFor();
    const before = await firstCards(sheet);
    release();
    // The row takes the place of its skeleton.
    await expect.poll(async () => (await placesIn(sheet))[0]?.name).not.toBe(before[0]?.name);
    await phone.clock.runFor(AFTERMATH_MS);
    const after = await placesIn(sheet);
    expect(after).toEqual(expect.arrayContaining(before));
    expect(after.filter(({ y }) => y === after[0]?.y)).toHaveLength(3);
  },
);
