import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import { selectBundleRequirementBySku } from '@/cart/bundles/bundleSelectors';
import { selectProductsBySkus } from '@/catalog/inventorySelectors';
import { useAppSelector } from '@/state/access';

/** The products of a sku's bundle, its own first. One that is listed repeatedly has a `count`. */
export function useGroupedRequiredBundleProducts({ sku }: { sku: string }): CampaignProduct[] {
  const requirement = useAppSelector((state) => selectBundleRequirementBySku(state, sku));
  const skus = requirement ? [sku, ...requirement.otherRequiredSkus] : [];
  const products = useAppSelector((state) => selectProductsBySkus(state, skus));

  const grouped = new Map<string, CampaignProduct>();
  for (const product of products) {
    const entry = grouped.get(product.sku);
    grouped.set(product.sku, entry ? { ...entry, count: (entry.count ?? 1) + 1 } : product);
  }
  return [...grouped.values()];
}
