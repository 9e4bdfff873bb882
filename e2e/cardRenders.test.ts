import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { recordRenderedSkus, reportReactCommits } from '../scripts/bench/reactCommits.ts';
import { homeCampaignId } from '../server/testing/campaigns.ts';
import type { World } from '../server/world/world.ts';
import { FRUIT, storageWithCart } from './carts.ts';
import { test } from './journey.ts';
import { type ShopOptions, control } from './shop.ts';
import { search } from './steps.ts';

/** At least the interval of each poll of the catalogue, the prices and the schedules. */
const ALL_POLLS_MS = 20 * 60_000;
/** For the renders that follow the responses. */
const AFTERMATH_MS = 2000;

async function pollAll(page: Page) {
  const responses = ['dynamicProductFields', 'allCategories'].map((operation) =>
    page.waitForResponse((response) => response.request().postData()?.includes(operation) ?? false),
  );
  await page.clock.fastForward(ALL_POLLS_MS);
  await Promise.all(responses);
  await page.waitForTimeout(AFTERMATH_MS);
}

const lists: {
  name: string;
  inside: string;
  open: (world: World) => ShopOptions;
  prepare?: (page: Page) => Promise<void>;
}[] = [
  { name: 'the lanes of home', inside: 'home-screen', open: () => ({ customer: 'Ana' }) },
  {
    name: 'a category',
    inside: 'category-products-list',
    open: () => ({ path: 'categories/bakery' }),
  },
  {
    name: 'search',
    inside: 'search-results',
    open: () => ({ path: 'search' }),
    prepare: (page) => search(page, 'leite'),
  },
  {
    name: 'the cart',
    inside: 'cart-products-list',
    open: (world) => ({ path: 'cart', storage: storageWithCart(world, FRUIT) }),
  },
  {
    name: "the cart's recommendations",
    inside: 'campaign-swimlane-CART_RECOMMENDED_PRODUCTS',
    open: (world) => ({ path: 'cart', storage: storageWithCart(world, FRUIT) }),
  },
  {
    name: 'a recipe',
    inside: 'dismissable-modal-bottom-sheet-container',
    open: (world) => ({
      customer: 'Ana',
      path: `widgets/${homeCampaignId(world, 'Macarrão à bolonhesa')}`,
    }),
  },
];

test.for(lists)(
  'on $name, a poll renders only the card whose price has changed',
  async ({ inside, open, prepare }, { phone, server, openShop }) => {
    await phone.clock.install();
    await reportReactCommits(phone);
    await openShop(open(server.world));
    await prepare?.(phone);
    const title = phone.getByTestId(inside).getByTestId('product-card-title').first();
    const name = await title.innerText();
    // Lists mount their further cards, and lanes their first sponsored products.
    await pollAll(phone);

    const rendered = await recordRenderedSkus(phone);
    const skus = () => rendered.evaluate((found) => [...found]);
    await pollAll(phone);
    expect(await skus()).toEqual([]);

    const sku = [...server.world.products.values()].find(
      (product) => (product.title2 || product.title) === name,
    )?.sku;
    await control(server, 'set-discount', { sku, percent: 35 });
    await pollAll(phone);
    expect(await skus()).toEqual([sku]);
  },
);
