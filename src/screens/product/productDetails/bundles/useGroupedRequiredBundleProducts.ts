import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import { selectBundleRequirementBySku } from '@/cart/bundles/bundleSelectors';
import { selectProductsBySkus } from '@/catalog/inventorySelectors';
import { extendRecord } from '@/lib/extendRecord';
import { useAppSelector } from '@/state/access';

/** The products of a sku's bundle, its own first. One that is listed repeatedly has a `count`. */
export function useGroupedRequiredBundleProducts({ sku }: { sku: string }): CampaignProduct[] {
  const requirement = useAppSelector((state) => selectBundleRequirementBySku(state, sku));
  const skus = requirement ? [sku, ...requirement.otherRequiredSkus] : [];
  const products = useAppSelector((state) => selectProductsBySkus(state, skus));

  const units = new Map<CampaignProduct, number>();
  for (const product of products) units.set(product, (units.get(product) ?? 0) + 1);
  return [...units].map(([product, count]) =>
    count > 1 ? extendRecord(product, { count }) : product,
  );
}
