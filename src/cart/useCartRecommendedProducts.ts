import { mapProductsToSkus } from '@/catalog/productRecord';
import { PredictionAlgorithms, useRecommendedProducts } from '@/catalog/useRecommendedProducts';
import { useAppSelector } from '@/state/access';
import { selectCartProductsList } from './cartSelectors';

/** What customers may have forgotten, asked for anew each time the screen gains focus. */
export function useCartRecommendedProducts(isSponsored?: boolean) {
  const skus = mapProductsToSkus(useAppSelector(selectCartProductsList));
  const { DidYouForgetSomething } = PredictionAlgorithms;
  return useRecommendedProducts(skus, DidYouForgetSomething, undefined, true, isSponsored).products;
}
