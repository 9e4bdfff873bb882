import type { CountryCode, Hub, Offer } from '../world/shop.ts';
import { noiseOf, pickFor } from './noise.ts';
import type { RangeItem } from './products.ts';

const SOON_TO_EXPIRE = 'Soon to Expire';

const toCents = (amount: number) => Math.round(amount * 100) / 100;

/** Rounds to the usual price endings: R$ 5,49 and R$ 5,99, $18.50 and $19.00. */
const shelfPrice: Record<CountryCode, (amount: number) => number> = {
  BR: (amount) => toCents(Math.max(0.5, Math.round(amount * 2) / 2) - 0.01),
  MX: (amount) => Math.max(1, Math.round(amount * 3.4 * 2) / 2),
};

function stockOf(seed: string): number {
  const random = noiseOf(`${seed} stock`);
  if (random < 0.03) return 0;
  if (random < 0.1) return 1 + Math.floor(random * 40);
  return 8 + Math.floor(random * 60);
}

/** The price and stock of a product at a hub. */
export function offerAt(hub: Hub, { product, basePrice, earnsNoPoints }: RangeItem): Offer {
  const seed = `${hub.id} ${product.sku}`;
  const price = shelfPrice[hub.country];
  const full = price(basePrice);
  const isExpiring = product.tags.includes(SOON_TO_EXPIRE);
  const isReduced = isExpiring || noiseOf(`${seed} price`) < 0.16;
  const discount = isExpiring ? 0.5 : pickFor(`${seed} discount`, [0.1, 0.15, 0.2, 0.25, 0.35]);
  const amount = isReduced ? price(basePrice * (1 - discount)) : full;
  const multiplier = noiseOf(`${seed} points`) < 0.07 ? pickFor(seed, [4, 4, 6, 10]) : 2;
  return {
    sku: product.sku,
    product,
    amount,
    compareAtPrice: amount < full ? full : null,
    quantity: stockOf(seed),
    maxQuantity: basePrice > 60 ? 6 : pickFor(`${seed} limit`, [12, 12, 20, 24]),
    multiplier: earnsNoPoints ? 0 : multiplier,
  };
}

/** Fresh goods near their date are marked, and sold at half the price. */
export function markExpiring({ product }: RangeItem): void {
  const isFresh = product.tags.includes('Refrigerated');
  if (isFresh && noiseOf(`${product.sku} date`) < 0.05) product.tags.push(SOON_TO_EXPIRE);
}
