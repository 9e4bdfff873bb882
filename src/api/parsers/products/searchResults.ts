/*
 * Turns a search response into the list of products to show, joining each match with its shop
 * product and its auction entry by SKU before sorting by the rank that `withAuctionPlace` has
 * written.
 */
import { LOG } from '@/state/log/logger';
import type { SearchProductsQuery } from '../../operations.generated';
import type { InventoryProduct, ProductLookup } from './productRecords';
import { withAuctionPlace } from './withAuctionPlace';

/** The matches that the shop has now: sponsored ones in stock first, by rank, then the others. */
export function mapSearchResultsWithTopsortAttributes(
  response: SearchProductsQuery | null | undefined,
  lookupProduct: ProductLookup,
): InventoryProduct[] {
  // A null response leaves both undefined, which ends in an empty list.
  const { products, topSortInfo } = response?.searchProducts ?? {};
  const sponsored = new Map(topSortInfo?.products?.map((entry) => [entry.sku, entry]));

  const found = (products ?? []).flatMap((match) => {
    if (!match) {
      LOG.warn('Item not found in mapSearchResultsWithTopsortAttributes');
      return [];
    }
    const product = lookupProduct(match.sku);
    const entry = sponsored.get(match.sku);
    // Stock matters only for a ranked entry: with rank 1 and quantity 0 the product is dropped,
    // without a rank it stays. A missing quantity counts as 0.
    const isSoldOutAd = entry?.topSortRank != null && (product?.quantity ?? 0) < 1;
    if (!product || isSoldOutAd) return [];
    return withAuctionPlace(product, entry, topSortInfo?.auctionId);
  });
  const placeOf = ({ locationAttributes }: InventoryProduct) =>
    locationAttributes?.topSortRank ?? Number.MAX_VALUE;
  // The sort is stable, so products without a rank keep the order of the response.
  return found.sort((a, b) => placeOf(a) - placeOf(b));
}
