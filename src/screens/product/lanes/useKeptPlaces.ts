import { type RefObject, useLayoutEffect, useState } from 'react';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { getProductFromInventory } from '@/catalog/inventory';
import { extendRecord } from '@/lib/extendRecord';
import { keepPlaces } from '@/lib/keepPlaces';
import { useStableCallback } from '@/lib/useStableCallback';
import { useWhenOutOfSight } from '@/navigation/useWhenOutOfSight';
import type { ProductLaneHandle } from './ProductCardsSwimlane';

const isSameProduct = (a: InventoryProduct, b: InventoryProduct) => a.sku === b.sku;

/** What decides which cards are in view. */
type Lane = Pick<ProductLaneHandle, 'getEndIndex' | 'measureInWindow'>;

/** For a grid that fills its screen: all its cards stay where they are until another screen is open. */
export const WHOLE_SCREEN: RefObject<Lane> = {
  current: { getEndIndex: () => Infinity, measureInWindow: (done) => done(0, 0, 1, 1) },
};

/** A product that has left its list, with its present stock. */
function stillShown(product: InventoryProduct): InventoryProduct {
  const { locationAttributes } = product;
  const current = getProductFromInventory(product.sku);
  return current ? extendRecord(current, { locationAttributes }) : product;
}

/**
 * The products of a lane. While it is in sight, the cards in view stay where they are: late ads come
 * behind them, and what sells out is shown as such. The lane takes its own order out of sight.
 */
export function useKeptPlaces(
  products: InventoryProduct[],
  lane: RefObject<Lane | null>,
  isCovered?: () => boolean,
): InventoryProduct[] {
  const [shown, setShown] = useState(products);
  const update = useStableCallback(() => {
    const inView = lane.current?.getEndIndex() ?? 0;
    setShown(keepPlaces(shown, products, inView, isSameProduct, stillShown));
  });
  // Before the change is painted.
  useLayoutEffect(() => update(), [products, update]);
  useWhenOutOfSight(lane, shown !== products, () => setShown(products), isCovered);
  return shown;
}
