import { readAmount } from '@/lib/readAmount';
import type { OrderDetailsQuery } from '../../operations.generated';
import { formatSize } from '../products/productSize';
import { convertToWebp } from '../products/webpAddress';

/** One line of an order. */
export interface OrderProduct {
  id: string;
  sku: string;
  name: string;
  size: string;
  imageUrl: string;
  tags?: (string | null)[];
  purchasedCount: number;
  /** What was paid for one unit; absent when the server has sent no readable price. */
  price?: number;
  /** What one unit costs now at the hub. */
  amount?: number;
}

/** Only a hub in the currency of the order tells what its products cost now. */
export function parseAndValidateOrderProduct(
  response?: OrderDetailsQuery | null,
  isInHubCurrency = true,
): OrderProduct[] {
  const products = response?.order?.products ?? [];
  return normalizeOrderProductsForBundles(
    products.map(({ quantity, unitPrice, cmsMetadata }) => ({
      id: cmsMetadata?.sku ?? '',
      sku: cmsMetadata?.sku ?? '',
      name: cmsMetadata?.title2 ?? '',
      size: formatSize(cmsMetadata),
      imageUrl: convertToWebp(cmsMetadata?.packshot1_front_grid_small?.url ?? ''),
      tags: cmsMetadata?.tags ?? undefined,
      purchasedCount: Number(quantity),
      // A gift may come without a price.
      price: readAmount(unitPrice || 0),
      amount: isInHubCurrency ? readAmount(cmsMetadata?.price?.amount) : undefined,
    })),
  );
}

/** A bundle splits a product over several lines: those with the same price are merged. */
export function normalizeOrderProductsForBundles(products: readonly OrderProduct[]) {
  const merged = new Map<string, OrderProduct>();
  for (const product of products) {
    const key = `${product.sku}_${product.price}`;
    const purchasedCount = (merged.get(key)?.purchasedCount ?? 0) + product.purchasedCount;
    merged.set(key, { ...(merged.get(key) ?? product), purchasedCount });
  }
  return [...merged.values()];
}
