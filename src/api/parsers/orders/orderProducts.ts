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
  /** What was paid for one unit. */
  price: string;
  /** What one unit costs now at the hub. */
  amount?: number;
}

export function parseAndValidateOrderProduct(response?: OrderDetailsQuery | null): OrderProduct[] {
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
      price: unitPrice ?? '',
      amount: cmsMetadata?.price?.amount ?? undefined,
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
