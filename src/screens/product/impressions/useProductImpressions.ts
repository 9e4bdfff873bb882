import { useRoute } from '@react-navigation/native';
import type { EventAttributes } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import type { TrackedCampaign } from '@/catalog/editorials/campaignTracking';
import { LOG } from '@/state/log/logger';
import useImpressions from './useImpressions';

interface ProductImpressionOptions extends Pick<TrackedCampaign, 'recommendationsAlgorithmModel'> {
  campaignId?: string;
  title?: string;
  containerType?: string;
  campaignType?: string;
  waitForInteraction?: boolean;
  searchResultArgs?: EventAttributes;
}

/** `useImpressions` for a list of products: each card that is seen sends "Product Tile Viewed". */
export function useProductImpressions({
  waitForInteraction = true,
  searchResultArgs,
  ...campaign
}: ProductImpressionOptions = {}) {
  const { name: sourceScreen } = useRoute();
  const onItemViewed = (product?: Partial<CardProduct>) => {
    // An empty slot of a grid.
    if (!product) return;
    if (!product.sku) {
      LOG.warn('SKU not found');
      return;
    }
    const { sku, locationAttributes = {} } = product;
    const campaignArgs = { ...product, locationAttributes, sourceScreen, ...campaign };
    AnalyticsService.trackProductTileViewed(
      [sku],
      [{ ...locationAttributes, sourceScreen }],
      campaignArgs,
      searchResultArgs,
    );
  };
  return useImpressions({ onItemViewed, viewabilityConfig: { waitForInteraction } });
}
