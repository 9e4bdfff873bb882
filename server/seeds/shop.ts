import type { CountryCode, Hub, Offer, Product, Shop } from '../world/shop.ts';
import { seedBundles } from './bundles.ts';
import { seedHubs } from './hubs.ts';
import { noiseOf } from './noise.ts';
import { markExpiring, offerAt } from './offers.ts';
import { type RangeItem, categoriesOf, rangeOf } from './products.ts';
import { seedSchedules } from './schedules.ts';
import { shelfOf } from './shelf.ts';
import { seedShoppingLists } from './shoppingLists.ts';

const countries: CountryCode[] = ['BR', 'MX'];

/** The plus hub sells the bulk packs, and about a third of the core hub's products. */
function isSoldAt({ assortment }: Hub, { plusOnly, product }: RangeItem): boolean {
  return assortment === 'plus' ? plusOnly || noiseOf(`${product.sku} plus`) < 0.35 : !plusOnly;
}

/** `CATALOG_SIZE` enlarges the catalogue for benchmarks. */
export function seedShop(size = Number(process.env.CATALOG_SIZE) || 0): Shop {
  const hubs = seedHubs();
  const products = new Map<string, Product>();
  const offers = new Map([...hubs.keys()].map((id) => [id, new Map<string, Offer>()]));
  for (const country of countries) {
    const hubsHere = [...hubs.values()].filter((hub) => hub.country === country);
    for (const item of rangeOf(country, size)) {
      const { sku, title } = item.product;
      if (products.has(sku)) throw new Error(`Two products are "${title}"`);
      markExpiring(item);
      products.set(sku, item.product);
      for (const hub of hubsHere) {
        if (isSoldAt(hub, item)) offers.get(hub.id)?.set(sku, offerAt(hub, item));
      }
    }
  }
  const shelves = [...hubs.values()].map((hub) =>
    shelfOf(hub, [...(offers.get(hub.id)?.values() ?? [])]),
  );
  const bundles = shelves.flatMap(seedBundles);
  return {
    hubs,
    products,
    offers,
    categories: { BR: categoriesOf('BR'), MX: categoriesOf('MX') },
    bundles,
    shoppingLists: seedShoppingLists(shelves),
    ...seedSchedules(shelves, bundles),
    appVersions: new Map(
      ['android', 'ios'].map((platform) => [platform, { min: '1.0.0', max: '99.0.0' }]),
    ),
  };
}
