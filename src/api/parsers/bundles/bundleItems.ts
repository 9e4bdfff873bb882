import type { InventoryProduct, ProductLookup } from '../products/productRecords';
import type { BundleTitleElements, SkuQuantity } from './bundleRecords';

export interface RequiredProduct<Requirement = SkuQuantity> {
  req: Requirement;
  /** Absent when the shop does not offer the product now. */
  product?: InventoryProduct;
}

export function includeProduct<Requirement extends { sku: string }>(
  req: Requirement,
  lookupProduct: ProductLookup,
): RequiredProduct<Requirement> {
  return { req, product: lookupProduct(req.sku) };
}

/** One entry a sku, items first, with the quantities of both lists added up. */
export function getMergedSkus(
  items: readonly SkuQuantity[],
  rewardItems: readonly SkuQuantity[],
): SkuQuantity[] {
  const merged = new Map<string, SkuQuantity>();
  for (const item of [...items, ...rewardItems]) {
    const quantity = (merged.get(item.sku)?.quantity ?? 0) + item.quantity;
    merged.set(item.sku, { ...(merged.get(item.sku) ?? item), quantity });
  }
  return [...merged.values()];
}

/** The products that a bundle's title names. */
export function getReqs(items: readonly RequiredProduct[]): BundleTitleElements['reqs'] {
  const reqs = new Map<string, BundleTitleElements['reqs'][number]>();
  for (const { req, product } of items) {
    if (!product) continue;
    const reqQuantity = (reqs.get(product.sku)?.reqQuantity ?? 0) + req.quantity;
    reqs.set(product.sku, { reqQuantity, sku: product.sku, name: product.name });
  }
  return [...reqs.values()];
}
