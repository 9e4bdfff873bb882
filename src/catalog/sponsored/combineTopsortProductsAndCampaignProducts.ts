import type { InventoryProduct } from '@/api/parsers/products/productRecords';

/** The sponsored products, then those of the campaign that are not among them. */
export function combineTopsortProductsAndCampaignProducts(
  sponsored: readonly InventoryProduct[],
  products: readonly InventoryProduct[],
): InventoryProduct[] {
  const sponsoredSkus = new Set(sponsored.map(({ sku }) => sku));
  return [...sponsored, ...products.filter(({ sku }) => !sponsoredSkus.has(sku))];
}
