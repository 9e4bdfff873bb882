/*
 * Builds the location attributes of a product from its auction entry, the auction's identifier and
 * the categories it had before, and leaves the merging to `extendRecord`.
 */
import { extendRecord } from '@/lib/extendRecord';
import type { InventoryProduct, LocationAttributes } from './productRecords';

interface AuctionEntry {
  topSortRank?: number | null;
  resolvedBidId?: string | null;
}

/** The product with its auction placement added to its location attributes. */
export function withAuctionPlace<Product extends InventoryProduct>(
  product: Product,
  entry: AuctionEntry | undefined,
  auctionId: string | null | undefined,
): Product & { locationAttributes: LocationAttributes } {
  // Null becomes undefined, since the attributes use undefined for an absent value. Without an
  // entry, both rank and bid are undefined.
  return extendRecord(product, {
    locationAttributes: {
      topSortRank: entry?.topSortRank ?? undefined,
      resolvedBidId: entry?.resolvedBidId ?? undefined,
      auctionId: auctionId ?? undefined,
      categories: product.locationAttributes?.categories,
      subCategories: product.locationAttributes?.subCategories,
    },
  });
}
