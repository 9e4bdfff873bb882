import { lruMemoize } from '@reduxjs/toolkit';
import { partition } from 'es-toolkit/array/partition';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { getProducts } from '@/catalog/inventory';
import { LOG } from '@/state/log/logger';

interface PreviouslyPurchased {
  myProducts?: readonly ({ sku?: string | null } | null)[] | null;
}

/** The earlier products that the catalogue has now, sold-out ones last. */
export const formatPreviouslyPurchasedData = lruMemoize(
  (result: PreviouslyPurchased | undefined): InventoryProduct[] => {
    const skus = (result?.myProducts ?? []).flatMap((entry) => {
      if (!entry) LOG.warn('received invalid previous product');
      else if (!entry.sku) LOG.warn('received previous product with missing sku');
      return entry?.sku || [];
    });
    return partition(getProducts(skus), ({ quantity }) => quantity !== 0).flat();
  },
);
