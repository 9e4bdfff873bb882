import type { World } from '../server/world/world.ts';
import type { Cart } from '../src/cart/cartRecords.ts';

/** A São Paulo cart, as the phone stores it: units by the beginning of a product's title. */
export function cartOf(world: World, units: Record<string, number>): Cart {
  const entries = Object.entries(units).map(([title, count]) => [
    skuOf(world, title),
    Array.from({ length: count }, () => ({})),
  ]);
  return Object.fromEntries(entries);
}

export function skuOf(world: World, title: string): string {
  const offers = [...(world.offers.get('hub-br-sao-paulo')?.values() ?? [])];
  const offer = offers.find(({ product }) => product.title.startsWith(title));
  if (!offer) throw new Error(`São Paulo does not sell "${title}"`);
  return offer.sku;
}
