import { exampleAddress } from '../server/testing/customers.ts';
import type { World } from '../server/world/world.ts';
import type { Cart } from '../src/cart/cartRecords.ts';

const HUB_ID = 'hub-br-sao-paulo';

export const FRUIT = { 'Maçã Gala 1 kg': 2, 'Abacate Hass 3 un': 1 };

/** A São Paulo cart, as the phone stores it: units by the beginning of a product's title. */
export function cartOf(world: World, units: Record<string, number>): Cart {
  const entries = Object.entries(units).map(([title, count]) => [
    skuOf(world, title),
    Array.from({ length: count }, () => ({})),
  ]);
  return Object.fromEntries(entries);
}

/** Storage entries with a cart and the hub that it was filled for. */
export const storageWithCart = (world: World, units: Record<string, number>) => ({
  appData: { hubId: HUB_ID, hubCurrencyCode: 'BRL', deliveryAddress: exampleAddress('São Paulo') },
  cart: cartOf(world, units),
});

export function skuOf(world: World, title: string): string {
  const offers = [...(world.offers.get(HUB_ID)?.values() ?? [])];
  const offer = offers.find(({ product }) => product.title.startsWith(title));
  if (!offer) throw new Error(`São Paulo does not sell "${title}"`);
  return offer.sku;
}
