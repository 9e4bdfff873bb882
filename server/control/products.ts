import { toCents } from '../rules/money.ts';
import type { Offer } from '../world/shop.ts';
import type { World } from '../world/world.ts';
import { type Commands, InvalidInput, integer, text } from './input.ts';

const MAX_RESULTS = 8;

/** A product's offers at every hub that sells it. Its title does for a SKU. */
function offersOf(world: World, name: string): Offer[] {
  const sku = [...world.products.values()].find(({ title }) => title === name)?.sku ?? name;
  const offers = [...world.offers.values()].flatMap((bySku) => bySku.get(sku) ?? []);
  if (!offers.length) throw new InvalidInput(`No hub sells "${name}"`);
  return offers;
}

export const productCommands: Commands = {
  'set-stock': (world, { sku, quantity }) => {
    const units = integer(quantity, 0, 10_000);
    for (const offer of offersOf(world, text(sku))) offer.quantity = units;
  },
  'set-discount': (world, { sku, percent }) => {
    const share = integer(percent, 0, 90) / 100;
    for (const offer of offersOf(world, text(sku))) {
      const fullPrice = offer.compareAtPrice ?? offer.amount;
      offer.amount = toCents(fullPrice * (1 - share));
      offer.compareAtPrice = share ? fullPrice : null;
    }
  },
};

export function findProducts(world: World, name: string) {
  const wanted = name.trim().toLowerCase();
  return [...world.products.values()]
    .filter(({ title }) => wanted && title.toLowerCase().includes(wanted))
    .slice(0, MAX_RESULTS)
    .map(({ sku, title }) => ({ sku, title }));
}
