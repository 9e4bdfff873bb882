import { DAY_MS } from '../world/clock.ts';
import type { ShoppingList } from '../world/shop.ts';
import { exampleAddresses } from './addresses.ts';
import type { Shelf } from './shelf.ts';

const codes = { core: '246810', plus: '135790' };

/** Shopping lists made on the website in São Paulo: a core and a plus list. */
export function seedShoppingLists(shelves: Shelf[]): Map<string, ShoppingList> {
  const address = exampleAddresses.find((example) => example.address.countryCode === 'BR')?.address;
  const lists = shelves
    .filter(({ hub }) => hub.country === 'BR')
    .map(({ hub, from }): ShoppingList => ({
      code: codes[hub.assortment],
      products: from(['fruit', 'dairy', 'pantry', 'cleaning'], 8).map(({ sku }, index) => ({
        sku,
        quantity: 1 + (index % 3),
      })),
      createdAt: new Date(Date.now() - DAY_MS).toISOString(),
      assortmentType: hub.assortment === 'plus' ? 'PLUS' : 'CORE',
      address: JSON.stringify(address),
    }));
  return new Map(lists.map((list) => [list.code, list]));
}
