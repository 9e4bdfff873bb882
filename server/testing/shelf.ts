import type { Hub, Product } from '../world/shop.ts';
import type { World } from '../world/world.ts';

interface ShelfProduct {
  sku: string;
  name: string;
  amount: number;
  compareAtPrice?: number;
  quantity: number;
}

/** Replaces a hub's offers with `products` and removes its bundles. */
export function stockShelf(world: World, hubId: Hub['id'], products: ShelfProduct[]): void {
  const offers = products.map(({ sku, name, amount, compareAtPrice = null, quantity }) => {
    const product: Product = {
      sku,
      title: name,
      title2: name,
      brand: '',
      brandDivision: '',
      brandOwner: '',
      size: { amount: 1, unit: 'un' },
      tags: [],
      subCategoryIds: [],
      description: '',
      alcohol: null,
      picture: { shape: 'loose', emoji: 'package', colour: '#ffffff' },
    };
    world.products.set(sku, product);
    return { sku, product, amount, compareAtPrice, quantity, maxQuantity: 0, multiplier: 1 };
  });
  world.offers.set(hubId, new Map(offers.map((offer) => [offer.sku, offer])));
  world.bundles = world.bundles.filter((bundle) => bundle.hubId !== hubId);
}
