import { uniqBy } from 'es-toolkit/array/uniqBy';
import type { CampaignProduct, LocationAttributes } from '@/api/parsers/products/productRecords';

/** A product's place in an auction or a ranking. */
interface RankedEntry {
  sku: string;
  topSortRank?: number | null;
  resolvedBidId?: string | null;
  auctionId?: string | null;
}

interface Placed {
  locationAttributes: LocationAttributes;
}

/** The responses of the two services; null for one that was not called. */
export interface CampaignRankings {
  topsortResults: RankedEntry[] | null;
  vondRecResults: RankedEntry[] | null;
}

/**
 * The entry's product with its ad attribution; only the attribution when the sku is not in
 * `products`.
 */
export function addLocationAttributes(
  { sku, topSortRank, resolvedBidId, auctionId }: RankedEntry,
  products: readonly CampaignProduct[],
): Partial<CampaignProduct> & Placed {
  const product = products.find((candidate) => candidate.sku === sku);
  return {
    ...product,
    locationAttributes: {
      ...product?.locationAttributes,
      topSortRank: topSortRank ?? undefined,
      resolvedBidId: resolvedBidId ?? undefined,
      auctionId: auctionId ?? undefined,
    },
  };
}

/**
 * The products of a pressed campaign in their new order: those that won the auction, then the others
 * by rank, which carry nothing that would mark them as ads. What no response names comes last.
 */
export function resortedProducts(
  products: readonly CampaignProduct[],
  { topsortResults, vondRecResults }: CampaignRankings,
): CampaignProduct[] {
  const inCampaign = (entries: RankedEntry[] | null) =>
    (entries ?? [])
      .map((entry) => addLocationAttributes(entry, products))
      .filter((product): product is CampaignProduct & Placed => Boolean(product.sku));
  const auctioned = inCampaign(topsortResults);
  const ranked = inCampaign(vondRecResults).map((product) => ({
    ...product,
    locationAttributes: {},
  }));
  const winners = ranked.length
    ? auctioned.filter(({ locationAttributes }) => locationAttributes.topSortRank != null)
    : auctioned;
  return uniqBy([...winners, ...ranked, ...products], ({ sku }) => sku);
}
