// @vitest-environment node
import { expect, test } from 'vitest';
import { createApp } from './createApp.ts';
import { priceCart } from './rules/cartPricing.ts';
import { productOf } from './shop.ts';
import { createAsk } from './testing/ask.ts';
import { createWorld } from './world.ts';

const world = createWorld();
const app = createApp(world);
const ask = createAsk(world);
const hubId = 'hub-br-sao-paulo';

test('a core hub sells at least 1,500 products in 20 categories, the plus hub a range of its own', () => {
  for (const hub of world.hubs.values()) {
    const skus = [...(world.offers.get(hub.id)?.keys() ?? [])];
    const shared = skus.filter((sku) => productOf(world, hub.pairedHubId, sku));
    expect(shared.length).toBeGreaterThan(100);
    expect(skus.length - shared.length).toBeGreaterThan(100);
    if (hub.assortment === 'core') expect(skus.length).toBeGreaterThanOrEqual(1500);
    expect(world.categories[hub.country]).toHaveLength(20);
  }
});

test('every bundle can be bought, and costs less than its products do apart', () => {
  const rules = new Set(world.bundles.map(({ rule }) => rule.id));
  expect([...rules].toSorted()).toEqual([1, 2, 3, 4, 6]);
  for (const bundle of world.bundles) {
    const lookup = (sku: string) => productOf(world, bundle.hubId, sku);
    const tier = Math.min(...Object.keys(bundle.discounts ?? { 1: 0 }).map(Number));
    const units = bundle.items.flatMap(({ sku, quantity }) =>
      Array.from({ length: quantity * tier }, () => ({ sku, bundleId: bundle.id })),
    );
    const apart = priceCart(units, [], lookup);
    const together = priceCart(units, [bundle], lookup);
    const saved = together.internalDiscountAmount - apart.internalDiscountAmount;
    expect(saved, bundle.id).toBeGreaterThan(0);
  }
});

const ranked = /* GraphQL */ `
  query ($skus: [String!]!) {
    topSortInfo(skuList: $skus, isActive: true) { activated products { sku topSortRank } }
    getRecSpecificSkusRankings(hubId: "${hubId}", inputSkuList: $skus) { sku rank }
  }
`;

test('every sku asked for comes back from the auction and the rankings', async () => {
  const iceCreams = [...(world.offers.get(hubId)?.values() ?? [])].filter(({ product }) =>
    product.subCategoryIds.includes('desserts-1'),
  );
  const skus = [...iceCreams.map(({ sku }) => sku), 'gone'];
  const { data } = await ask(ranked, { skus });
  const { activated, products } = data.topSortInfo;
  expect(activated).toBe(true);
  for (const answer of [products, data.getRecSpecificSkusRankings]) {
    expect(answer.map(({ sku }: { sku: string }) => sku).toSorted()).toEqual(skus.toSorted());
  }
  const ranks = products.map((product: { topSortRank: number | null }) => product.topSortRank);
  expect(ranks.slice(0, 3)).toEqual([1, 2, 3]);
  expect(ranks.at(-1)).toBeNull();
});

const search = /* GraphQL */ `
  query ($term: String!) {
    searchProducts(searchTerm: $term, hubId: "${hubId}") { products { title2 } }
  }
`;

test.each([
  ['pao de queijo', /^Pão de Queijo/],
  ['ORVÁLIA  integral', /^Leite Integral Orvália/],
  ['sorvetes', /Sorvete|Sorbet/],
  ['xyz', undefined],
  ['  ', undefined],
])('a search for "%s" finds what people mean', async (term, first) => {
  const { products } = (await ask(search, { term })).data.searchProducts;
  if (first) expect(products[0].title2).toMatch(first);
  else expect(products).toEqual([]);
});

test.each([
  ['{ availableCategories(hubId: "moon") { hubId } }', 'No hub has the id "moon"'],
  ['{ getBundlesV2(includedHubs: ["moon"]) { results { id } } }', 'No hub has the id "moon"'],
  ['{ products { sku } }', 'Name the products to look up in "sku_in"'],
  ['{ getAlgorithmPredictions(id: "5", filterValues: []) { sku } }', 'No algorithm has the id "5"'],
  [
    '{ getAlgorithmPredictions(id: "8", filterValues: []) { sku } }',
    'Name the hub in the filter "hub_name"',
  ],
])('%s says what is wrong', async (query, message) => {
  expect((await ask(query)).errors?.[0]?.message).toBe(message);
});

test('every pack, emoji and campaign that the shop names can be drawn', async () => {
  const looks = new Map(
    [...world.products.values()].map(({ sku, picture }) => [
      `${picture.shape} ${picture.emoji}`,
      sku,
    ]),
  );
  const paths = [
    ...[...looks.values()].map((sku) => `products/${sku}.svg?format=webp&width=339&height=339`),
    ...Object.values(world.categories).flatMap((all) =>
      all.map(({ id }) => `categories/${id}.svg`),
    ),
    ...[...world.scenes.keys()].map((name) => `scenes/${name}/public?format=webp`),
    ...['br', 'mx', 'co', 'pe', 'cl'].map((code) => `flags/${code}.svg`),
  ];
  for (const path of paths) {
    const answer = await app(new Request(`http://localhost/pictures/${path}`));
    expect(answer.status, path).toBe(200);
    expect(await answer.text(), path).not.toMatch(/undefined|NaN/);
  }
});
