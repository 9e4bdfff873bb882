import { readAmount } from '@/lib/readAmount';
import type { DynamicProductFieldsQuery } from '../../operations.generated';
import type { ProductDynamicFields } from './productRecords';

/** Prices and stock in the server's order; a product without a readable price or a stock record is left out. */
export function parseAndValidatePriceAndQuantityData(
  response?: DynamicProductFieldsQuery | null,
): ProductDynamicFields[] {
  const valid: ProductDynamicFields[] = [];
  for (const product of response?.availableCategories?.products ?? []) {
    const { sku, price, inventory } = product ?? {};
    const amount = readAmount(price?.amount);
    if (!sku || !inventory || amount === undefined) continue;
    valid.push({
      sku,
      amount,
      compareAtPrice: readAmount(price?.compareAtPrice),
      quantity: inventory.quantity,
      maxQuantitySold: inventory.maxQuantity ?? undefined,
      loyaltyMultiplier: price?.loyalty?.multiplier ?? undefined,
    });
  }
  return valid;
}
