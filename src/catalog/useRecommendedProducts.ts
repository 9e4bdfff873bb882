import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect, useEffectEvent, useRef } from 'react';
import {
  type GetAlgorithmPredictionsQueryVariables,
  type TopSortInfoQuery,
  useGetAlgorithmPredictionsLazyQuery,
  useTopSortInfoLazyQuery,
} from '@/api/operations.generated';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { ignoreFailure } from '@/lib/ignoreFailure';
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
export type PredictionAlgorithm = (typeof PredictionAlgorithms)[keyof typeof PredictionAlgorithms];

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
  const [fetchPredictions, predictions] = useGetAlgorithmPredictionsLazyQuery({
    fetchPolicy: 'no-cache',
  });
  const [fetchAuction, auction] = useTopSortInfoLazyQuery({ fetchPolicy: 'no-cache' });

  const load = useEffectEvent(async () => {
    const variables = predictionVariables(hubId, skus, algorithm);
    const { data } = await fetchPredictions({ variables });
    if (!data || !isTopSorted) return;
    const inStock = getProducts(mapProductsToSkus(data.getAlgorithmPredictions ?? [])).filter(
      isInStock,
    );
    await fetchAuction({ variables: { skuList: mapProductsToSkus(inStock), isActive: true } });
  });
  const isFocused = useIsFocused();
  const isDue = Boolean(hubId) && (isFocused || !refetchOnFocus);
  // Deferred, so that a rapidly changing list causes no request per change.
  const skusKey = useDeferredValue(refetchOnFocus ? undefined : skus?.join());
  useEffect(() => {
    if (isDue) ignoreFailure(load());
  }, [isDue, skusKey]);

  const staticFields = useAppSelector(selectProductStaticFields);
  const dynamicFields = useAppSelector(selectProductDynamicFields);
  const categoriesMap = useAppSelector(selectProductsCategoriesMap);
  const predicted = predictions.error ? undefined : predictions.data;
  const auctioned = auction.error ? undefined : auction.data;
  const ads = predicted && auctioned ? winnersOf(auctioned) : [];
  const predictedSkus = mapProductsToSkus(predicted?.getAlgorithmPredictions ?? []);
  const products = getProductsInternal(
    [...new Set([...mapProductsToSkus(ads), ...predictedSkus])],
    staticFields,
    dynamicFields,
    categoriesMap,
    ads,
  ).filter(isInStock);

  const isLoaded = isTopSorted ? Boolean(auctioned) : predictedSkus.length > 0;
  const isReported = useRef(false);
  const reportLoaded = useEffectEvent(() => {
    if (!isReported.current) onLoadCompleted?.(products);
    isReported.current = true;
  });
  useEffect(() => (isLoaded ? runAfterInteractions(reportLoaded) : undefined), [isLoaded]);

  return { loading: predictions.loading, error: predictions.error, products };
}

function predictionVariables(
  hubId: string,
  skus: readonly string[] = [],
  algorithm: PredictionAlgorithm,
): GetAlgorithmPredictionsQueryVariables {
  const given = skus.filter(Boolean);
  return {
    getAlgorithmPredictionsId: algorithm,
    getAlgorithmPredictionsFilterValues: [
      { id: 'hub_name', value: hubId },
      { id: 'number_of_products', value: '50' },
      ...(algorithm === PredictionAlgorithms.DidYouForgetSomething
        ? [{ id: 'sku_list', value: given.join() }]
        : given.map((sku) => ({ id: 'sku', value: sku }))),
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
