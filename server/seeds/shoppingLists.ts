import { DAY_MS } from '../world/clock.ts';
import type { Assortment, CountryCode, ShoppingList } from '../world/shop.ts';
import { exampleAddresses } from './addresses.ts';
import { seedBundles } from './bundles.ts';
import type { Shelf } from './shelf.ts';

const ITEMS_PER_LIST = 8;

/** Enough to activate one bundle of each rule. */
function itemsOfEveryDeal(shelf: Shelf): ShoppingList['products'] {
  const byRule = Map.groupBy(seedBundles(shelf), ({ rule }) => rule.id);
  const firstOfEach = [...byRule.values()].flatMap((bundles) => bundles.slice(0, 1));
  return firstOfEach.flatMap(({ items, discounts }) => {
    const [firstTier = 1] = Object.keys(discounts ?? {});
    return items.map(({ sku, quantity }) => ({ sku, quantity: quantity * Number(firstTier) }));
  });
}

/** Shopping lists made on the website, one for each thing that an import can meet. */
export function seedShoppingLists(shelves: Shelf[]): Map<string, ShoppingList> {
  const shelfAt = (country: CountryCode, assortment: Assortment) =>
    shelves.find(({ hub }) => hub.country === country && hub.assortment === assortment);
  const listAt = (country: CountryCode, assortment: Assortment) => {
    const shelf = shelfAt(country, assortment);
    const offers = shelf?.from(['fruit', 'dairy', 'pantry', 'cleaning'], ITEMS_PER_LIST) ?? [];
    const example = exampleAddresses.find(({ address }) => address.countryCode === country);
    return {
      products: offers.map(({ sku }, index) => ({ sku, quantity: 1 + (index % 3) })),
      createdAt: new Date(Date.now() - DAY_MS).toISOString(),
      assortmentType: assortment === 'plus' ? ('PLUS' as const) : ('CORE' as const),
      address: JSON.stringify(example?.address),
    };
  };
  const core = listAt('BR', 'core');
  const plus = listAt('BR', 'plus');
  const coreShelf = shelfAt('BR', 'core');
  const deals = coreShelf ? itemsOfEveryDeal(coreShelf) : [];
  const unknownItem = { sku: 'discontinued', quantity: 2 };

  const lists: ShoppingList[] = [
    { ...core, code: '246810', label: 'São Paulo' },
    { ...plus, code: '135790', label: 'SuperTovu' },
    { ...listAt('MX', 'core'), code: '520520', label: 'Mexico City' },
    { ...core, code: '112233', label: 'No address', address: null },
    { ...plus, code: '445566', label: 'SuperTovu, no address', address: null },
    {
      ...core,
      code: '404404',
      label: 'A product missing',
      products: [...core.products.slice(0, 3), unknownItem],
    },
    {
      ...core,
      code: '777777',
      label: 'Every kind of deal',
      address: null,
      products: [...core.products.slice(0, 2), ...deals],
    },
    { ...core, code: '100000', label: 'No products', products: [] },
  ];
  return new Map(lists.map((list) => [list.code, list]));
}
