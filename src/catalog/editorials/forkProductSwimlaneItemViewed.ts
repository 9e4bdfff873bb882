import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import type { AppThunk } from '@/state/access';
import { selectIsLoadedSponsoredProductsByCategoryId } from '../sponsored/sponsoredProductsSelectors';
import { getCampaignTrackingData } from './campaignTracking';
import type { EditorialContainer } from './editorialRecords';

interface ViewedSwimlane {
  item: EditorialContainer;
  /** The row of the lane. */
  index: number;
  /** Those in view. */
  visibleProducts: readonly InventoryProduct[];
  /** Report the campaign alone. */
  skipProductViewed?: boolean;
}

/** Tracks a product lane that came into view, unless its sponsored products are still loading. */
export const forkProductSwimlaneItemViewed =
  ({ item, index, visibleProducts, skipProductViewed }: ViewedSwimlane): AppThunk =>
  (_dispatch, getState) => {
    const [campaign] = item.campaignsWidgetData;
    const isLoaded = selectIsLoadedSponsoredProductsByCategoryId(getState(), campaign?.id ?? '');
    if (isLoaded === false) return;
    const { trackingData, locationAttributes, skus } = getCampaignTrackingData(campaign, index);
    if (!trackingData) return;
    AnalyticsService.trackCampaignViewed(trackingData, locationAttributes, skus);
    if (skipProductViewed) return;
    for (const { sku, locationAttributes: location = {} } of visibleProducts) {
      AnalyticsService.trackProductTileViewed([sku], [location], trackingData);
    }
  };
