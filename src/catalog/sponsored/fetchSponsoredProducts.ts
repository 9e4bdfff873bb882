import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import {
  fetchRecSpecificSkusRankingsQuery,
  fetchTopSortInfoProductsQuery,
} from '@/api/services/catalog';
import { type AppThunk, createAppAsyncThunk } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectProfileId } from '@/state/user/userSelectors';
import { selectInventoryLookupFn, selectSkusByCategoryId } from '../inventorySelectors';
import { mapProductsToSkus } from '../productRecord';
import { combineTopsortProductsAndCampaignProducts } from './combineTopsortProductsAndCampaignProducts';
import { selectCartActiveCampaign, selectSponsoredData } from './sponsoredProductsSelectors';

interface SponsoredProductsRequest {
  /** The category or campaign that keeps the answer; without one nothing is asked. */
  categoryId?: string;
  skus?: string[];
  /** Only as many as a sponsored row shows. */
  limited?: boolean;
  /** Ask the auction of sponsored products. */
  topsortEnabled?: boolean;
  /** Ask the ranking service. */
  vondRecSortEnabled?: boolean;
}

const ONE_HOUR = 3_600_000;

/** Whether an auction held at that time must be held again; one never held cannot expire. */
export const isSponsoredProductsCacheExpired = (timestamp?: number): boolean =>
  Boolean(timestamp) && Date.now() - Number(timestamp) > ONE_HOUR;

/** For whom and where the ranking service orders products; empty texts while nobody is known. */
export const getVondRecSpecificSkusRankingsQueryVars = (getState: () => RootState) => ({
  userId: selectProfileId(getState()),
  hubId: selectHubId(getState()),
});

/** Asks which of the products come first: those that won the auction, then the others by rank. */
export const fetchSponsoredProducts = createAppAsyncThunk(
  'products/fetchSponsoredProducts',
  async (
    { skus = [], limited, topsortEnabled, vondRecSortEnabled }: SponsoredProductsRequest,
    { getState },
  ): Promise<InventoryProduct[]> => {
    if (!skus.length) return [];
    const { userId, hubId } = getVondRecSpecificSkusRankingsQueryVars(getState);
    const [auctioned, ranked] = await Promise.all([
      topsortEnabled ? fetchTopSortInfoProductsQuery(skus, true) : [],
      vondRecSortEnabled ? fetchRecSpecificSkusRankingsQuery(skus, userId, hubId) : [],
    ]);

    const lookupProduct = selectInventoryLookupFn(getState());
    const sponsored = auctioned.flatMap(({ sku, topSortRank, resolvedBidId, auctionId }) => {
      const product = lookupProduct(sku);
      if (!product?.quantity || !topSortRank) return [];
      const locationAttributes = {
        topSortRank,
        resolvedBidId: resolvedBidId ?? undefined,
        auctionId,
      };
      return { ...product, locationAttributes };
    });
    const others = ranked.flatMap(({ sku }) => {
      const product = lookupProduct(sku);
      // Nobody paid for these, so they carry nothing that would mark them as ads.
      return product ? { ...product, locationAttributes: {} } : [];
    });
    const products = combineTopsortProductsAndCampaignProducts(sponsored, others);
    return limited ? limitSponseredProductsByMinAndMax(products) : products;
  },
  {
    condition: ({ categoryId }, { getState }) => {
      if (!categoryId) return false;
      const { fetchStatus, timestamp } = selectSponsoredData(getState())[categoryId] ?? {};
      return (
        fetchStatus !== 'pending' && (!timestamp || isSponsoredProductsCacheExpired(timestamp))
      );
    },
  },
);

/** A sponsored row holds three products; a single one is no row. */
const limitSponseredProductsByMinAndMax = (products: InventoryProduct[]) =>
  products.length < 2 ? [] : products.slice(0, 3);

/** Asks for the sponsored row of a category, among all its products unless told otherwise. */
export const fetchSponsoredProductsForCategory =
  ({ categoryId, skus }: { categoryId: string; skus?: string[] }): AppThunk<unknown> =>
  (dispatch, getState) =>
    dispatch(
      fetchSponsoredProducts({
        categoryId,
        skus: skus?.length ? skus : selectSkusByCategoryId(getState(), categoryId),
        limited: true,
        topsortEnabled: true,
      }),
    );

/** Asks for the sponsored row among the products that the cart recommends. */
export const fetchSponsoredProductsForCart = (): AppThunk<unknown> => (dispatch, getState) => {
  const campaign = selectCartActiveCampaign(getState());
  return dispatch(
    fetchSponsoredProducts({
      categoryId: campaign?.id,
      skus: mapProductsToSkus(campaign?.products),
      limited: true,
      topsortEnabled: true,
    }),
  );
};
