import { extendRecord } from '@/lib/extendRecord';
import type { CampaignProduct, ProductLookup } from './productRecords';
import { withAuctionPlace } from './withAuctionPlace';

/** A product as an editorial campaign lists it; each kind of campaign sends other fields. */
export interface CampaignProductEntry {
  sku: string;
  topSortRank?: number | null;
  resolvedBidId?: string | null;
  count?: number | null;
  essential?: boolean | null;
}

/**
 * The products of a campaign that the shop has now, each with the placement that brought it there.
 * Campaigns from an auction never show what is sold out.
 */
export function extractProductsFromHub(
  entries: readonly CampaignProductEntry[] | null | undefined,
  lookupProduct: ProductLookup | undefined,
  hideOutOfStock: boolean,
  auctionId?: string | null,
): CampaignProduct[] {
  return (entries ?? []).flatMap((entry) => {
    const product = lookupProduct?.(entry.sku);
    if (product?.sku !== entry.sku) return [];
    if ((hideOutOfStock || auctionId) && (product.quantity ?? 0) < 1) return [];
    const { count, essential } = entry;
    return extendRecord(withAuctionPlace(product, entry, auctionId), {
      count: count ?? undefined,
      essential: essential ?? undefined,
    });
  });
}
