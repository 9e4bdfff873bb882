import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { holdAds } from './ads.ts';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';

/** For the renders that follow a response. */
const AFTERMATH_MS = 1500;

async function expectCardsToStay(phone: Page, change: () => void) {
  const name = await phone.getByTestId('product-card-title').last().innerText();
  const placeOf = () => phone.getByText(name, { exact: true }).last().boundingBox();
  const before = await placeOf();
  change();
  await phone.waitForTimeout(AFTERMATH_MS);
  expect(await placeOf()).toEqual(before);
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
  await phone.getByTestId('category-products-list').waitFor();
  await auction;
  await phone.waitForTimeout(AFTERMATH_MS);
  await expectCardsToStay(phone, release);
});

test('the last offers stay in place when there are no ads for the row above them', async ({
  openShop,
  phone,
}) => {
  await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT });
  await phone.getByTestId('campaign-swimlane-CART_RECOMMENDED_PRODUCTS').waitFor();
  const release = await holdAds(phone, () => []);
  await phone.getByTestId('continue-to-checkout').click();
  await phone.getByTestId('cart-recommended-products-screen').waitFor();
  await phone.waitForTimeout(AFTERMATH_MS);
  await expectCardsToStay(phone, release);
});
