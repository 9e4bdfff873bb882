import type { Locator, Page, Request } from 'playwright-core';
import { expect } from 'vitest';
import { holdAds } from './ads.ts';
import { holdCatalogue, runUntil, stopTime } from './appTime.ts';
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

/** The requests that have no response yet, from now on. */
function openRequests(phone: Page): ReadonlySet<Request> {
  const open = new Set<Request>();
  phone.on('request', (request) => request.url().endsWith('/graphql') && open.add(request));
  phone.on('requestfinished', (request) => open.delete(request));
  phone.on('requestfailed', (request) => open.delete(request));
  return open;
}

test.beforeEach(({ phone }) => skipPictures(phone));

test('the first category keeps its products in place when it proves to have no ads', async ({
  openShop,
  phone,
}) => {
  await phone.clock.install();
  const release = await holdAds(phone, () => []);
  const sendCatalogue = await holdCatalogue(phone);
  const requests = openRequests(phone);
  await openShop({ path: 'categories/fruit' });
  await stopTime(phone);
  sendCatalogue();
  const list = phone.getByTestId('category-products-list');
  const skeleton = phone.getByTestId('category-screen-placeholders');
  await runUntil(
    phone,
    async () => (await firstCards(list)).length > 0 && (await skeleton.count()) === 0,
  );
  await phone.clock.runFor(FIRST_AIM_MS);
  const before = await firstCards(list);
  release();
  await expect.poll(() => requests.size).toBe(0);
  await phone.clock.runFor(AFTERMATH_MS);
  expect(await placesIn(list)).toEqual(expect.arrayContaining(before));
});

test.for([
  { name: 'three late ads fill', count: 3 },
  { name: 'two late ads and the last product fill', count: 2 },
  { name: 'there are no ads for', count: 0 },
])(
  'the last offers stay in place when $name the row above them',
  async ({ count }, { openShop, phone }) => {
    await phone.clock.install();
    const requests = openRequests(phone);
    await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT });
    await phone.getByTestId('campaign-swimlane-CART_RECOMMENDED_PRODUCTS').waitFor();
    // What the last offers need may come after the lane; without it, the cart leads to the checkout.
    await expect.poll(() => requests.size).toBe(0);
    const release = await holdAds(phone, (skus) => skus.slice(0, count));
    await stopTime(phone);
    await phone.getByTestId('continue-to-checkout').click();
    const sheet = phone.getByRole('dialog');
    await runUntil(phone, async () => (await firstCards(sheet)).length > 0);
    await phone.clock.runFor(FIRST_AIM_MS);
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
