// @vitest-environment node
import { expect, test } from 'vitest';
import type { CampaignField } from './schedules.ts';
import { productOf } from './shop.ts';
import { createAsk } from './testing/ask.ts';
import { createWorld } from './world.ts';

const world = createWorld();
const core = 'hub-br-sao-paulo';

/** What the app needs of a campaign to show it, by the beginning of its widget's name. */
const fewestProducts = { SINGLE_PRODUCT_SWIMLANE: 2, COLLECTION: 3 };

/** All but the error banner and the list of a row, which the app makes by itself. */
const widgets = [
  'X_LARGE_EGG_BANNER',
  'DEEPLINK',
  'SINGLE_PRODUCT_SWIMLANE',
  'SINGLE_PRODUCT_SWIMLANE_1',
  'SINGLE_PRODUCT_SWIMLANE_2',
  'SINGLE_PRODUCT_SWIMLANE_3',
  'LARGE_BANNER',
  'LARGE_BANNER_1',
  'LARGE_BANNER_2',
  'SMALL_BANNER',
  'SMART_BASKETS',
  'COLLECTION',
  'SURVEYS_WIDGET',
  'RECIPES',
  'BUY_AGAIN',
  'MENU_WIDGET',
  'CATEGORIES',
  'RECOMMENDED_PRODUCTS',
  'CART_RECOMMENDED_PRODUCTS',
  'SIMILAR_PRODUCTS',
];

test('the home shows every kind of widget', () => {
  const planned = world.schedules.get(core)?.home.map(({ container }) => container.id) ?? [];
  expect(planned.toSorted()).toEqual(widgets.toSorted());
});

function stockOf(fields: CampaignField[], hubId: string): number {
  const field = fields.find(({ id }) => id === 'PRODUCTS');
  const skus = field && 'skus' in field ? field.skus : [];
  return skus.filter((sku) => productOf(world, hubId, sku)?.quantity).length;
}

test('the app keeps every campaign: there are products enough in stock for each', () => {
  for (const [hubId, screens] of world.schedules) {
    for (const { container, schedules } of Object.values(screens).flat()) {
      if (container.id === 'X_LARGE_EGG_BANNER') expect(schedules.length).toBeGreaterThanOrEqual(3);
      if (['DEEPLINK', 'RECIPES'].includes(container.id)) continue;
      const [, fewest = 1] =
        Object.entries(fewestProducts).find(([name]) => container.id.startsWith(name)) ?? [];
      for (const { campaign } of schedules) {
        expect(stockOf(campaign.fields, hubId), campaign.title).toBeGreaterThanOrEqual(fewest);
      }
    }
  }
});

test('what a recipe cannot do without is in stock', () => {
  const recipes = [...world.schedules].flatMap(([hubId, screens]) =>
    Object.values(screens)
      .flat()
      .flatMap(({ schedules }) => schedules.flatMap(({ campaign }) => campaign.fields))
      .flatMap((field) => ('products' in field ? field.products : []))
      .map((product) => ({ ...product, stock: productOf(world, hubId, product.sku)?.quantity })),
  );
  expect(recipes.length).toBeGreaterThan(0);
  for (const { count, stock } of recipes) expect(stock).toBeGreaterThanOrEqual(count);
});

const category = /* GraphQL */ `
  query ($hub: ID!) {
    getCurrentCategorySchedule(
      filter: { hub: $hub, timeZone: "America/Sao_Paulo", categories: ["fruit", "home"] }
    ) {
      category
    }
  }
`;

test('the category screen gets the rows of the categories that it names', async () => {
  const ask = createAsk(world);
  const { data } = await ask(category, { hub: core });
  expect(data.getCurrentCategorySchedule).toEqual([{ category: 'fruit' }]);
  expect((await ask(category, { hub: 'moon' })).errors?.[0]?.message).toBe(
    'No hub has the id "moon"',
  );
});
