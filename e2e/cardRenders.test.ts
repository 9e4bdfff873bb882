import type { Page } from 'playwright-core';
import { expect, vi } from 'vitest';
import { recordRenderedSkus, reportReactCommits } from '../scripts/bench/reactCommits.ts';
import { homeCampaignId } from '../server/testing/campaigns.ts';
import type { World } from '../server/world/world.ts';
import { FRUIT } from './carts.ts';
import { test } from './journey.ts';
import { type ShopOptions, control } from './shop.ts';
import { search } from './steps.ts';

// A new auction is news for the cards that it places.
vi.mock('node:crypto', async (load) => ({
  ...(await load<object>()),
  randomUUID: () => 'the only auction',
}));

const PRICES_MS = 5 * 60_000;
/** The interval of the slowest poll, that of the categories. */
const ALL_MS = 20 * 60_000;
/** After an hour, the next poll also asks for the lanes' sponsored products again. */
const HOUR_MS = 61 * 60_000;
/** For the renders that follow the responses. */
const AFTERMATH_MS = 2000;

async function pass(page: Page, ms: number) {
  const prices = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('dynamicProductFields')),
  );
  await page.clock.fastForward(ms);
  await prices;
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
    open: () => ({ path: 'cart', cart: FRUIT }),
  },
  {
    name: "the cart's recommendations",
    inside: 'campaign-swimlane-CART_RECOMMENDED_PRODUCTS',
    open: () => ({ path: 'cart', cart: FRUIT }),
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
    const picture = phone.getByTestId(inside).locator('img[src*="/pictures/products/"]').first();
    const sku = /products\/(\d+)/.exec((await picture.getAttribute('src')) ?? '')?.[1];
    const skusRenderedWithin = async (ms: number) => {
      const rendered = await recordRenderedSkus(phone);
      await pass(phone, ms);
      return rendered.evaluate((found) => [...found]);
    };
    await pass(phone, HOUR_MS);
    // Lists may still mount further cards during the first polls.
    await expect.poll(() => skusRenderedWithin(ALL_MS), { timeout: 60_000 }).toEqual([]);
    await control(server, 'set-discount', { sku, percent: 35 });
    expect(await skusRenderedWithin(PRICES_MS)).toEqual([sku]);
  },
);
