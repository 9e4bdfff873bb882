// @vitest-environment node
import { expect, test } from 'vitest';
import { priceCart } from '../../rules/cartPricing.ts';
import { createAsk } from '../../testing/ask.ts';
import { type Bundle, type Hub, productOf } from '../../world/shop.ts';
import { createWorld } from '../../world/world.ts';

/**
 * Built once and shared by all tests here, so a test that changed it would affect those after it.
 */
const world = createWorld();
const ask = createAsk(world);
const hubId = 'hub-br-sao-paulo';
const isCore = ({ assortment }: Hub) => assortment === 'core';

test('a core hub sells at least 1,500 products in 21 categories, the plus hub a range of its own', () => {
  for (const { id, pairedHubId, country } of [...world.hubs.values()].filter(isCore)) {
    // The skus are the keys of a hub's offers. A hub without offers gives an empty list, which
    // then fails the count below instead of throwing.
    const skus = [...(world.offers.get(id)?.keys() ?? [])];
    const plusSkus = [...(world.offers.get(pairedHubId)?.keys() ?? [])];
    // Skus of the plus hub that the core hub sells as well. The two checks below demand more than
    // 100 of these and more than 100 that only the plus hub has.
    const shared = plusSkus.filter((sku) => productOf(world, id, sku));
    expect(skus.length).toBeGreaterThanOrEqual(1500);
    expect(world.categories[country]).toHaveLength(21);
    expect(shared.length).toBeGreaterThan(100);
    expect(plusSkus.length - shared.length).toBeGreaterThan(100);
  }
});

/** What a bundle saves on the smallest quantity that activates it. */
function savingsOf(bundle: Bundle): number {
  const lookup = (sku: string) => productOf(world, bundle.hubId, sku);
  // The keys of discounts are quantities, and the smallest is the cheapest way to activate the
  // bundle. A bundle without discounts counts as tier 1.
  const tier = Math.min(...Object.keys(bundle.discounts ?? { 1: 0 }).map(Number));
  // Lists each unit separately. An item with quantity 2 in a bundle whose lowest tier is 3 becomes
  // 6 entries.
  const units = bundle.items.flatMap(({ sku, quantity }) =>
    Array.from({ length: quantity * tier }, () => ({ sku, bundleId: bundle.id })),
  );
  // Prices the same units twice, first with no bundle known and then with this one. Subtracting
  // removes the discounts that the products have anyway, leaving what the bundle itself saves.
  const [apart, together] = [[], [bundle]].map((bundles) => priceCart(units, bundles, lookup));
  return (together?.internalDiscountAmount ?? 0) - (apart?.internalDiscountAmount ?? 0);
}

test('every bundle can be bought, and costs less than its products bought separately', () => {
  const rules = new Set(world.bundles.map(({ rule }) => rule.id));
  // Each of these rules must be used by at least one bundle, so that the savings check below
  // covers all of them.
  expect(rules).toEqual(new Set([1, 2, 3, 4, 6]));
  // Comparing the offending bundles with an empty list makes a failure show which ones they are.
  expect(world.bundles.filter((bundle) => savingsOf(bundle) <= 0)).toEqual([]);
});

const ranked = /* GraphQL */ `
  query ($skus: [String!]!) {
    topSortInfo(skuList: $skus, isActive: true) { activated products { sku topSortRank } }
    getRecSpecificSkusRankings(hubId: "${hubId}", inputSkuList: $skus) { sku rank }
  }
`;

test('the auction and the rankings return every requested sku', async () => {
  const iceCreams = [...(world.offers.get(hubId)?.values() ?? [])].filter(({ product }) =>
    product.subCategoryIds.includes('desserts-1'),
  );
  // "gone" stands for a sku that the hub does not sell. It must still come back in both answers.
  const skus = [...iceCreams.map(({ sku }) => sku), 'gone'];
  const { data } = await ask(ranked, { skus });
  const { activated, products } = data.topSortInfo;
  expect(activated).toBe(true);
  for (const answer of [products, data.getRecSpecificSkusRankings]) {
    // Both sides are sorted because only completeness matters here, as the auction and the
    // rankings may reorder the skus.
    expect(answer.map(({ sku }: { sku: string }) => sku).toSorted()).toEqual(skus.toSorted());
  }
  const ranks = products.map((product: { topSortRank: number | null }) => product.topSortRank);
  // Two products win a sponsored place and come first; the rest have no rank.
  expect(ranks.slice(0, 3)).toEqual([1, 2, null]);
  expect(ranks.at(-1)).toBeNull();
});

const search = /* GraphQL */ `
  query ($term: String!) {
    searchProducts(searchTerm: $term, hubId: "${hubId}") { products { title2 } }
  }
`;

// The terms cover missing accents, capitals, a double space and words in another order. The
// plurals "sorvetes", "tomates" and "limões" do not occur in the expected titles, so they are
// found through the category. An unknown word and a blank term find nothing.
test.each([
  ['pao de queijo', 'Pão de Queijo'],
  ['ORVÁLIA  integral', 'Leite Integral Orvália'],
  ['sorvetes', 'Sorvete Baunilha Nuvem Doce'],
  ['tomates', 'Tomate Italiano'],
  ['girassol', 'Girassóis'],
  ['limões', 'Limão Tahiti'],
  ['xyz', undefined],
  ['  ', undefined],
])('a search for "%s" ranks the expected product first', async (term, first) => {
  const { products } = (await ask(search, { term })).data.searchProducts;
  // An empty result makes this undefined, which is what the last two cases expect.
  expect(products[0]?.title2).toBe(first);
});

test('a category’s title counts only when no product has the word', async () => {
  const find = async (term: string): Promise<string[]> => {
    const { products } = (await ask(search, { term })).data.searchProducts;
    return products.map(({ title2 }: { title2: string }) => title2);
  };
  expect(await find('ovos')).not.toContain('Leite Integral Orvália');
  // The title of the milk does not contain this word, so it can only be found through its
  // category, and without the accent.
  expect(await find('laticinios')).toContain('Leite Integral Orvália');
});

const suggest = /* GraphQL */ `
  query ($term: String!) {
    searchQuerySuggestions(searchTerm: $term) {
      querySuggestions {
        objectId
        value
      }
    }
  }
`;

// The objectId is plain lower-case text, while the value is HTML in which the matched parts are
// emphasized. A last word may be incomplete, so "q" marks only the first letter of "queijo". Angle
// brackets in the term are ignored, and an ampersand in a suggestion is escaped.
test.each([
  [
    'PAO de q',
    { objectId: 'pão de queijo', value: '<p><em>pão</em> <em>de</em> <em>q</em>ueijo</p>' },
  ],
  [
    '<grão> broto',
    { objectId: 'grão & broto', value: '<p><em>grão</em> &#38; <em>broto</em></p>' },
  ],
  ['', undefined],
])('the first suggestion for "%s"', async (term, first) => {
  const { querySuggestions } = (await ask(suggest, { term })).data.searchQuerySuggestions;
  expect(querySuggestions[0]).toEqual(first);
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
])('%s fails with a clear message', async (query, message) => {
  // A failing query resolves with an errors list instead of rejecting, so the message is read from
  // the answer.
  expect((await ask(query)).errors?.[0]?.message).toBe(message);
});
