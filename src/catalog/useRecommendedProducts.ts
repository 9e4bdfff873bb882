import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import {
  type GetAlgorithmPredictionsQuery,
  type GetAlgorithmPredictionsQueryVariables,
  type TopSortInfoQuery,
  useGetAlgorithmPredictionsQuery,
  useTopSortInfoQuery,
} from '@/api/operations.generated';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import type { ValueOf } from '@/lib/namesAsValues';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { selectIsCampaignTopSortedEnabled } from '@/state/session/sessionSelectors';
import { getProducts } from './inventory';
import { type ProductLocation, getProductsInternal, mapProductsToSkus } from './productRecord';
import {
  selectProductDynamicFields,
  selectProductStaticFields,
  selectProductsCategoriesMap,
} from './productsSelectors';

export const PredictionAlgorithms = {
  SimilarItems: '8',
  ComplimentaryItems: '9',
  DidYouForgetSomething: '13',
} as const;
export type PredictionAlgorithm = ValueOf<typeof PredictionAlgorithms>;

const isInStock = ({ quantity }: InventoryProduct) => Number(quantity) > 0;

/**
 * The products that an algorithm recommends to go with others, as far as they are in stock. Sponsored
 * ones come first when `campaignTopSorted` or `isSponsored` is on.
 */
export function useRecommendedProducts(
  skus: readonly string[] | undefined,
  algorithm: PredictionAlgorithm,
  /** Called once, with the first complete list. */
  onLoadCompleted?: (products: InventoryProduct[]) => void,
  /** Refetches each time the screen gains focus. */
  refetchOnFocus = false,
  isSponsored = false,
) {
  const hubId = useAppSelector(selectHubId);
  const isTopSorted = useAppSelector(selectIsCampaignTopSortedEnabled) || isSponsored;
  const isFocused = useIsFocused();
  const seed = useSeed(skus, refetchOnFocus, isFocused);
  const predictions = useGetAlgorithmPredictionsQuery({
    variables: predictionVariables(hubId, seed, algorithm),
    skip: !hubId,
    fetchPolicy: 'no-cache',
  });
  const predicted = predictions.error ? undefined : predictions.data;

  // The stock of that moment: a later change must not cause another auction.
  const skuList = useMemo(
    () => mapProductsToSkus(getProducts(skusOf(predicted)).filter(isInStock)),
    [predicted],
  );
  const auction = useTopSortInfoQuery({
    variables: { skuList, isActive: true },
    skip: !predicted || !isTopSorted,
    fetchPolicy: 'no-cache',
  });
  const auctioned = auction.error ? undefined : auction.data;

  const refetch = useEffectEvent(() => {
    // A new list is loading already.
    if (predictions.loading) return;
    void predictions.refetch();
    void auction.refetch();
  });
  useEffect(() => {
    if (refetchOnFocus && isFocused) refetch();
  }, [refetchOnFocus, isFocused]);

  const staticFields = useAppSelector(selectProductStaticFields);
  const dynamicFields = useAppSelector(selectProductDynamicFields);
  const categoriesMap = useAppSelector(selectProductsCategoriesMap);
  const predictedSkus = skusOf(predicted);
  const ads = auctioned ? winnersOf(auctioned) : [];
  const products = getProductsInternal(
    [...new Set([...mapProductsToSkus(ads), ...predictedSkus])],
    staticFields,
    dynamicFields,
    categoriesMap,
    ads,
  ).filter(isInStock);

  // Only the first products wait for their ads, until these are there or have failed: once products
  // are shown, no skeleton may cover them again.
  const isAuctionOpen = isTopSorted && !auctioned && !auction.error;
  const [hasShown, setHasShown] = useState(false);
  if (predicted && !isAuctionOpen && !hasShown) setHasShown(true);
  const isWaitingForAds = predicted !== undefined && isAuctionOpen && !hasShown;

  const isLoaded = isTopSorted ? Boolean(auctioned) : predictedSkus.length > 0;
  const isReported = useRef(false);
  const reportLoaded = useEffectEvent(() => {
    if (!isReported.current) onLoadCompleted?.(products);
    isReported.current = true;
  });
  useEffect(() => (isLoaded ? runAfterInteractions(reportLoaded) : undefined), [isLoaded]);

  return { loading: predictions.loading, error: predictions.error, products, isWaitingForAds };
}

const skusOf = (response?: GetAlgorithmPredictionsQuery) =>
  mapProductsToSkus(response?.getAlgorithmPredictions ?? []);

/**
 * The skus to ask for, joined. With `isFixed` they are those of the last focus, so that the cart does
 * not reload its lane while the customer changes quantities.
 */
function useSeed(skus: readonly string[] = [], isFixed: boolean, isFocused: boolean): string {
  const current = skus.filter(Boolean).join();
  const [last, setLast] = useState({ isFocused, seed: current });
  // A cart that opens before the catalogue has loaded has no skus yet.
  const isFirst = isFocused && !last.seed && current !== '';
  if (isFocused !== last.isFocused || isFirst) {
    setLast({ isFocused, seed: isFocused ? current : last.seed });
  }
  // Deferred, so that a rapidly changing list causes no request per change.
  const settled = useDeferredValue(current);
  return isFixed ? last.seed : settled;
}

function predictionVariables(
  hubId: string,
  skus: string,
  algorithm: PredictionAlgorithm,
): GetAlgorithmPredictionsQueryVariables {
  return {
    getAlgorithmPredictionsId: algorithm,
    getAlgorithmPredictionsFilterValues: [
      { id: 'hub_name', value: hubId },
      { id: 'number_of_products', value: '50' },
      ...(algorithm === PredictionAlgorithms.DidYouForgetSomething
        ? [{ id: 'sku_list', value: skus }]
        : (skus ? skus.split(',') : []).map((sku) => ({ id: 'sku', value: sku }))),
    ],
  };
}

function winnersOf({ topSortInfo: auction }: TopSortInfoQuery): ProductLocation[] {
  if (!auction?.activated) return [];
  const auctionId = auction.auctionId ?? undefined;
  return (auction.products ?? []).flatMap(({ sku, topSortRank, resolvedBidId }) =>
    topSortRank ? { sku, topSortRank, resolvedBidId: resolvedBidId ?? undefined, auctionId } : [],
  );
}
