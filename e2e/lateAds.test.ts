import type { Locator } from 'playwright-core';
import { expect } from 'vitest';
import { holdAds } from './ads.ts';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';

/** For the renders that follow a response. */
const AFTERMATH_MS = 1500;

/** Until then an empty row may still close. Late ads are given up a second later. */
const FIRST_AIM_MS = 1000;

const placesIn = (list: Locator) =>
  list.getByTestId('product-card-title').evaluateAll((titles) =>
    titles.map((title) => {
      const { x, y } = title.getBoundingClientRect();
      return { name: title.textContent, x, y };
    }),
  );

/** Of the cards that a customer can aim at; others may come from the end of the list. */
async function expectFirstCardsToStay(list: Locator, change: () => void) {
  const before = await placesIn(list);
  change();
  await list.page().waitForTimeout(AFTERMATH_MS);
  expect(await placesIn(list)).toEqual(expect.arrayContaining(before.slice(0, 6)));
}

test('the first category keeps its products in place when it proves to have no ads', async ({
  openShop,
  phone,
}) => {
  const release = await holdAds(phone, () => []);
  const auction = phone.waitForRequest((request) =>
    Boolean(request.postData()?.includes('TopSortInfo')),
  );
  await openShop({ path: 'categories/fruit' });
  await auction;
  await phone.waitForTimeout(FIRST_AIM_MS);
  await expectFirstCardsToStay(phone.getByTestId('category-products-list'), release);
});

test.for([
  { ads: 'none', choose: () => [] },
  { ads: 'three', choose: (skus: string[]) => skus.slice(0, 3) },
])(
  'the last offers stay in place when the row above them gets its ads: $ads',
  async ({ choose }, { openShop, phone }) => {
    await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT });
    await phone.getByTestId('campaign-swimlane-CART_RECOMMENDED_PRODUCTS').waitFor();
    const release = await holdAds(phone, choose);
    await phone.getByTestId('continue-to-checkout').click();
    const sheet = phone.getByRole('dialog');
    // Once the sheet has stopped moving.
    await sheet.getByTestId('product-card-title').first().hover({ trial: true });
    await expectFirstCardsToStay(sheet, release);
  },
);
