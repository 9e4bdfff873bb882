// @vitest-environment node
import { expect, test } from 'vitest';
import type { CampaignField } from './schedules.ts';
import { productOf } from './shop.ts';
import { createAsk } from './testing/ask.ts';
import { createWorld } from './world.ts';

const world = createWorld();
const core = 'hub-br-sao-paulo';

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

// Both lists are sorted, so the order of the rows is free, but a widget that is missing, extra or
// planned twice fails. A hub without schedules gives an empty list and fails too.
test('the home shows every kind of widget', () => {
  const planned = world.schedules.get(core)?.home.map(({ container }) => container.id) ?? [];
  expect(planned.toSorted()).toEqual(widgets.toSorted());
});

/**
 * A SKU that the hub doesn't know and one with a quantity of 0 both drop out, and a campaign
 * without a products field counts as 0.
 */
function stockOf(fields: CampaignField[], hubId: string): number {
  const field = fields.find(({ id }) => id === 'PRODUCTS');
  const skus = field && 'skus' in field ? field.skus : [];
  return skus.filter((sku) => productOf(world, hubId, sku)?.quantity).length;
}

/** The fewest products with which the app shows a campaign of a widget. */
function fewestFor(widget: string): number {
  // No count is below 0, so these pass without products.
  if (['DEEPLINK', 'RECIPES'].includes(widget)) return 0;
  // The prefix covers the numbered swimlanes as well.
  if (widget.startsWith('SINGLE_PRODUCT_SWIMLANE')) return 2;
  return widget === 'COLLECTION' ? 3 : 1;
}

test('the app keeps every campaign: there are products enough in stock for each', () => {
  // Stock belongs to a hub, so the same campaign may pass in one and fail in another.
  for (const [hubId, screens] of world.schedules) {
    const groups = Object.values(screens).flat();
    const eggs = groups.filter(({ container }) => container.id === 'X_LARGE_EGG_BANNER');
    // Comparing a filtered list with an empty one makes a failure print the groups at fault.
    expect(eggs.filter(({ schedules }) => schedules.length < 3)).toEqual([]);
    const lost = groups.flatMap(({ container, schedules }) =>
      schedules
        .map(({ campaign }) => campaign)
        .filter(({ fields }) => stockOf(fields, hubId) < fewestFor(container.id)),
    );
    expect(lost.map(({ title }) => title)).toEqual([]);
  }
});

test('what a recipe cannot do without is in stock', () => {
  // The stock is looked up here, while the hub of each product is still known.
  const recipes = [...world.schedules].flatMap(([hubId, screens]) =>
    Object.values(screens)
      .flat()
      .flatMap(({ schedules }) => schedules.flatMap(({ campaign }) => campaign.fields))
      .flatMap((field) => ('products' in field ? field.products : []))
      .map((product) => ({ ...product, stock: productOf(world, hubId, product.sku)?.quantity })),
  );
  // An empty list would pass the next check without testing anything.
  expect(recipes.length).toBeGreaterThan(0);
  // A product that the hub lacks counts as 0 in stock. Each product is checked by itself, so
  // recipes that share one don't add up.
  expect(recipes.filter(({ count, stock = 0 }) => stock < count)).toEqual([]);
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
  // Both fruit and home are asked for, but home has no row and is left out.
  expect(data.getCurrentCategorySchedule).toEqual([{ category: 'fruit' }]);
  // An unknown hub comes back in `errors`; the call itself doesn't reject.
  expect((await ask(category, { hub: 'moon' })).errors?.[0]?.message).toBe(
    'No hub has the id "moon"',
  );
});
