import { useEffect } from 'react';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import {
  type PredictionAlgorithm,
  PredictionAlgorithms,
  useRecommendedProducts,
} from '@/catalog/useRecommendedProducts';
import { useText } from '@/i18n/useText';
import { LOG } from '@/state/log/logger';
import { Typography } from '@/ui/theme';
import { AD_LABEL } from '../card/adLabel';
import { LaneRoom } from '../lanes/LaneRoom';
import {
  ProductCardsSwimlane,
  type ProductCardsSwimlaneProps,
} from '../lanes/ProductCardsSwimlane';
import { SwimlanePlaceholder } from '../lanes/SwimlanePlaceholder';

interface RecommendedProductsContainerProps extends Pick<
  ProductCardsSwimlaneProps,
  | 'ref'
  | 'title'
  | 'onPressItem'
  | 'containerType'
  | 'contentContainerStyle'
  | 'productCardTestIDSuffix'
  | 'topSortEnabled'
> {
  /** The products that the predictions are for. */
  sku?: readonly string[];
  algorithm?: PredictionAlgorithm;
  swimlaneId?: string;
  onLoadCompleted?: (products: InventoryProduct[]) => void;
}

/** A lane of the products that go with others. It hides when there are none or the request fails. */
export function RecommendedProductsContainer({
  sku,
  algorithm = PredictionAlgorithms.ComplimentaryItems,
  swimlaneId = WidgetTypes.RECOMMENDED_PRODUCTS,
  containerType = WidgetTypes.RECOMMENDED_PRODUCTS,
  onLoadCompleted,
  title,
  ...lane
}: RecommendedProductsContainerProps) {
  const t = useText();
  const { loading, error, products, isWaitingForAds } = useRecommendedProducts(
    sku,
    algorithm,
    onLoadCompleted,
  );
  useEffect(() => {
    if (error) LOG.warn('RecommendedProductsContainer Error: ', error);
  }, [error]);

  const hasProducts = !error && products.length > 0;
  return (
    <LaneRoom isNeeded={loading || hasProducts}>
      {loading || !hasProducts ? (
        <SwimlanePlaceholder titleStyle={Typography.hero2} isBlank={!loading} />
      ) : (
        <ProductCardsSwimlane
          {...lane}
          id={swimlaneId}
          containerType={containerType}
          title={title || t('You Also Might Like')}
          titleStyle={Typography.hero2}
          isExpandTextShown={false}
          data={products}
          isWaitingForAds={isWaitingForAds}
          adProductLabel={AD_LABEL}
        />
      )}
    </LaneRoom>
  );
}

export function SimilarProductsContainer({
  title,
  swimlaneId,
  ...lane
}: RecommendedProductsContainerProps) {
  const t = useText();
  return (
    <RecommendedProductsContainer
      swimlaneId={swimlaneId || WidgetTypes.SIMILAR_PRODUCTS}
      containerType={WidgetTypes.SIMILAR_PRODUCTS}
      title={title || t('Similar Items')}
      algorithm={PredictionAlgorithms.SimilarItems}
      productCardTestIDSuffix="-similar-products"
      {...lane}
    />
  );
}
