import { type Bundle, inventoryOf } from '../../server/world/shop.ts';
import type { World } from '../../server/world/world.ts';

export const HUB_ID = 'hub-br-sao-paulo';
export const CART_LINES = 60;
export const BUNDLES = 40;
const UNITS_PER_LINE = 3;

const skusOf = ({ items, rewardItems }: Bundle) => [...items, ...rewardItems].map(({ sku }) => sku);

const bundlesOf = (world: World) => world.bundles.filter(({ hubId }) => hubId === HUB_ID);

/** The skus of a bundle of several products, which is active in the cart. */
export const largeBundleSkus = (world: World) =>
  skusOf(bundlesOf(world).find(({ items }) => items.length > 2) as Bundle);

/**
 * Brings the hub to `BUNDLES` bundles, and returns a stored cart of `CART_LINES` lines. The lines
 * are the first products of the catalogue, and the new bundles are on every other one of them.
 */
export function fillCart(world: World): Record<string, object[]> {
  const { offers } = inventoryOf(world, HUB_ID);
  // No tap may be refused.
  for (const offer of offers) {
    if (offer.quantity > 0) Object.assign(offer, { quantity: 99, maxQuantity: 99 });
  }

  const seeded = bundlesOf(world);
  const bundled = new Set(seeded.flatMap(skusOf));
  const free = offers.filter(({ sku, quantity }) => quantity > 0 && !bundled.has(sku));
  const patterns = seeded.filter((bundle) => new Set(skusOf(bundle)).size === 1);
  for (let index = 0; index < BUNDLES - seeded.length; index += 1) {
    const pattern = patterns[index % patterns.length] as Bundle;
    const sku = free[2 * index]?.sku ?? '';
    world.bundles.push({
      ...pattern,
      id: `${pattern.id}-${index}`,
      items: pattern.items.map((item) => ({ ...item, sku })),
      rewardItems: pattern.rewardItems.map((item) => ({ ...item, sku })),
    });
  }

  const large = largeBundleSkus(world);
  const others = free.slice(0, CART_LINES - large.length).map(({ sku }) => sku);
  return Object.fromEntries(
    [...large, ...others].map((sku) => {
      const bundleId = bundlesOf(world).find((bundle) => skusOf(bundle).includes(sku))?.id;
      const length = large.includes(sku) ? 1 : UNITS_PER_LINE;
      return [sku, Array.from({ length }, () => ({ bundleId }))];
    }),
  );
}
