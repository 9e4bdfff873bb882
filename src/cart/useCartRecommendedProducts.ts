import { mapProductsToSkus } from '@/catalog/productRecord';
import { PredictionAlgorithms, useRecommendedProducts } from '@/catalog/useRecommendedProducts';
import { useAppSelector } from '@/state/access';
import { selectCartProductsList } from './cartSelectors';

/** "Did you forget something?" recommendations, refetched each time the screen gains focus. */
export function useCartRecommendedProducts(isSponsored?: boolean) {
  const skus = mapProductsToSkus(useAppSelector(selectCartProductsList));
  const { DidYouForgetSomething } = PredictionAlgorithms;
  return useRecommendedProducts(skus, DidYouForgetSomething, undefined, true, isSponsored);
}
