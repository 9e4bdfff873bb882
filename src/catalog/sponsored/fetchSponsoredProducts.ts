import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import {
  fetchRecSpecificSkusRankingsQuery,
  fetchTopSortInfoProductsQuery,
} from '@/api/services/catalog';
import type { AppThunk } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectProfileId } from '@/state/user/userSelectors';
import { createOfferThunk } from '../createOfferThunk';
import type { EditorialContainer } from '../editorials/editorialRecords';
import { isSwimlane } from '../editorials/widgetTypes';
import { selectInventoryLookupFn, selectSkusByCategoryId } from '../inventorySelectors';
import { mapProductsToSkus } from '../productRecord';
import { combineTopsortProductsAndCampaignProducts } from './combineTopsortProductsAndCampaignProducts';
import { SPONSORED_LANES_PER_TYPE, hasSponsoredProducts } from './hasSponsoredProducts';
import { selectCartActiveCampaign, selectSponsoredData } from './sponsoredProductsSelectors';

interface SponsoredProductsRequest {
  /** The cache key, a category or campaign id; without it nothing is fetched. */
  categoryId?: string;
  skus?: string[];
  /** Limits the result to the size of a sponsored row. */
  limited?: boolean;
  /** Calls the auction of sponsored products. */
  topsortEnabled?: boolean;
  /** Calls the ranking service. */
  vondRecSortEnabled?: boolean;
}

const CACHE_LIFETIME_MS = 3_600_000;

/** Whether a cached result is too old; false without a timestamp. */
export const isSponsoredProductsCacheExpired = (timestamp?: number): boolean =>
  Boolean(timestamp) && Date.now() - Number(timestamp) > CACHE_LIFETIME_MS;

/** The variables of the ranking query; '' for an unknown user or hub. */
export const getVondRecSpecificSkusRankingsQueryVars = (getState: () => RootState) => ({
  userId: selectProfileId(getState()),
  hubId: selectHubId(getState()),
});

/** Fetches the product order: auction winners first, then the others by rank. */
export const fetchSponsoredProducts = createOfferThunk(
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
      // Empty attributes: ranked products are not ads.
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

/** A sponsored row has two or three products, or none. */
const limitSponseredProductsByMinAndMax = (products: InventoryProduct[]) =>
  products.length < 2 ? [] : products.slice(0, 3);

/** Fetches a category's sponsored row, from `skus` or else from all its products. */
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

/** Fetches the sponsored row of the cart's recommendations. */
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

/** At most so many of home's rows are in sight when it opens. */
const FIRST_ROWS = 5;

/**
 * Fetches the ads of home's first lanes before these are drawn, since late ads stay behind the cards in
 * sight. The other lanes ask for their own.
 */
export const fetchSponsoredProductsForHome =
  (rows: readonly EditorialContainer[]): AppThunk =>
  (dispatch) => {
    const settings = { topSortEnabled: true, topSortSwimlaneLimit: SPONSORED_LANES_PER_TYPE };
    for (const row of rows.slice(0, FIRST_ROWS)) {
      const [campaign] = row.campaignsWidgetData;
      if (!campaign || !isSwimlane(row.containerType) || !hasSponsoredProducts(row, settings)) {
        continue;
      }
      void dispatch(
        fetchSponsoredProducts({
          categoryId: campaign.id,
          skus: mapProductsToSkus(campaign.products),
          topsortEnabled: true,
          vondRecSortEnabled: campaign.enableVondRecSort,
        }),
      );
    }
  };
