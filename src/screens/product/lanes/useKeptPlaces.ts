import type { RefObject } from 'react';
import type { InventoryProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import { keepPlaces } from '@/lib/keepPlaces';
import { keepUnchanged } from '@/lib/keepUnchanged';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import type { ProductLaneHandle } from './ProductCardsSwimlane';

const isSameProduct = (a: InventoryProduct, b: InventoryProduct) => a.sku === b.sku;

/** What decides which cards are in view. */
type Lane = Pick<ProductLaneHandle, 'getEndIndex' | 'measureInWindow'>;

/** For a grid that fills its screen: all its cards stay where they are until another screen is open. */
export const WHOLE_SCREEN: RefObject<Lane> = {
  current: { getEndIndex: () => Infinity, measureInWindow: (done) => done(0, 0, 1, 1) },
};

/** A product that has left its list, with its present price and stock; without any once it is not sold. */
export function stillShown<Product extends InventoryProduct>(
  product: Product,
  lookUp: ProductLookup,
): Product {
  const current = lookUp(product.sku) ?? { quantity: 0 };
  const { locationAttributes } = product;
  return keepUnchanged(product, { ...product, ...current, locationAttributes });
}

/**
 * The products of a lane. While it is in sight, the cards in view stay where they are: late ads come
 * behind them, and what sells out is shown as such. The lane takes its own order out of sight, and
 * from another store at once.
 */
export function useKeptPlaces(
  products: InventoryProduct[],
  lane: RefObject<Lane | null>,
  isCovered?: () => boolean,
): InventoryProduct[] {
  const shown = useHeldInSight(products, lane, {
    isCovered,
    keep: (seen, latest) =>
      keepPlaces(seen, latest, lane.current?.getEndIndex() ?? 0, isSameProduct),
    owner: useAppSelector(selectHubId),
  });
  const isHeld = shown !== products;
  // A list tells nothing of a product that has left it.
  const lookUp = useAppSelector((state) => (isHeld ? selectInventoryLookupFn(state) : undefined));
  if (!lookUp) return shown;
  const listed = new Set(products.map(({ sku }) => sku));
  return shown.map((product) => (listed.has(product.sku) ? product : stillShown(product, lookUp)));
}
