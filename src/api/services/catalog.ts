/*
 * Queries the catalog: categories, product fields, bundles, schedules, names, rankings and
 * auctions. Some functions return the client's result as it is, while others unwrap `data` and
 * replace a missing list by an empty one. A failed request rejects, except in `fetchProductNames`,
 * which logs it and goes on.
 */
import { LOG } from '@/state/log/logger';
import {
  AllCategoriesDocument,
  DynamicProductFieldsDocument,
  GetBundlesDocument,
  GetCurrentActiveOrderScheduleDocument,
  GetProductTitlesBySkuDocument,
  GetRecSpecificSkusRankingsDocument,
  TopSortInfoDocument,
} from '../operations.generated';
import { runQuery } from './run';

export const fetchAllCategories = (hubId: string) => runQuery(AllCategoriesDocument, { hubId });

export const fetchDynamicProductFields = (hubId: string) =>
  runQuery(DynamicProductFieldsDocument, { hubId });

export async function fetchBundles(hubId: string, timeZone: string) {
  // The filter takes a list of hubs, so the single one is wrapped.
  const variables = { includedHubs: [hubId], timeZone, isActive: true };
  const { data } = await runQuery(GetBundlesDocument, variables);
  return data?.getBundlesV2?.results ?? [];
}

export const fetchGetCurrentActiveOrderSchedule = (hubId: string, timeZone: string) =>
  runQuery(GetCurrentActiveOrderScheduleDocument, { hubId, timeZone });

export async function fetchProductNames(skus: string[]): Promise<{ name: string; sku: string }[]> {
  try {
    const { data } = await runQuery(GetProductTitlesBySkuDocument, { where: { sku_in: skus } });
    // A product that lacks a title or a SKU, or has an empty one, is left out, so the result can
    // be shorter than `skus`.
    return (data?.products ?? []).flatMap((product) =>
      product?.title2 && product.sku ? [{ name: product.title2, sku: product.sku }] : [],
    );
  } catch (error) {
    // Names are not worth stopping the caller for: a failure looks to it like an empty result.
    LOG.warn(' -- fetchProductNames query failure. ', error);
    return [];
  }
}

interface RecSpecificSkuRanking {
  sku: string;
  rank: number | null;
  /** `rank`, under the name that sponsored products are sorted by. */
  topSortRank?: number;
}

/** The products in the ranking service's order, those without a rank last. */
export async function fetchRecSpecificSkusRankingsQuery(
  inputSkuList: string[],
  userId: string | undefined,
  hubId: string,
): Promise<RecSpecificSkuRanking[]> {
  const { data } = await runQuery(GetRecSpecificSkusRankingsDocument, {
    inputSkuList,
    userId,
    hubId,
  });
  // Ranks 3, null, 1, 3 come out as 1, 3, 3, null, and the two equal ones keep the server's order.
  const place = ({ rank }: { rank: number | null }) => rank ?? Number.MAX_VALUE;
  // `sort` works in place, so it gets a copy and the response's own array stays as it was.
  return [...(data?.getRecSpecificSkusRankings ?? [])]
    .sort((a, b) => place(a) - place(b))
    .map((product) => ({ ...product, topSortRank: product.rank ?? undefined }));
}

/** The products of a sponsored auction, each with the auction's identifier. */
export async function fetchTopSortInfoProductsQuery(skuList: string[], isActive: boolean) {
  const { data } = await runQuery(TopSortInfoDocument, { skuList, isActive });
  const auctionId = data?.topSortInfo?.auctionId ?? undefined;
  return (data?.topSortInfo?.products ?? []).map((product) => ({ ...product, auctionId }));
}
