import type { DynamicProductFieldsQuery } from '../../operations.generated';
import type { ProductDynamicFields } from './productRecords';

/** Prices and stock in the server's order; a product without price or stock record is left out. */
export function parseAndValidatePriceAndQuantityData(
  response?: DynamicProductFieldsQuery | null,
): ProductDynamicFields[] {
  const valid: ProductDynamicFields[] = [];
  for (const product of response?.availableCategories?.products ?? []) {
    const { sku, price, inventory } = product ?? {};
    if (!sku || !inventory || price?.amount == null) continue;
    valid.push({
      sku,
      amount: price.amount,
      compareAtPrice: price.compareAtPrice ?? undefined,
      quantity: inventory.quantity,
      maxQuantitySold: inventory.maxQuantity ?? undefined,
      loyaltyMultiplier: price.loyalty?.multiplier ?? undefined,
    });
  }
  return valid;
}
