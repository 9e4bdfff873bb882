import { useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useAsyncTrackingEvent } from '@/analytics/useAsyncTrackingEvent';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { getCampaignTrackingData } from '@/catalog/editorials/campaignTracking';
import type { ProductLaneHandle } from '../lanes/ProductCardsSwimlane';

/** Reports a lane and its first cards once, as soon as it has been both seen and loaded. */
export function useLaneTracker(containerType: string, rowNumber: number) {
  const ref = useRef<ProductLaneHandle>(null);
  const track = (products: InventoryProduct[]) => {
    const { trackingData, locationAttributes, skus } = getCampaignTrackingData(
      { containerType, products },
      rowNumber,
    );
    if (!trackingData) return;
    AnalyticsService.trackCampaignViewed(trackingData, locationAttributes, skus);
    // The lane's own list, in which sponsored products may have moved the loaded ones along.
    const shown = ref.current?.getData() ?? [];
    for (const index of ref.current?.getVisibleIndices() ?? []) {
      const product = shown[index];
      if (!product) continue;
      const location = product.locationAttributes ?? {};
      AnalyticsService.trackProductTileViewed([product.sku], [location], trackingData);
    }
  };
  const { triggerEvent, onDataLoaded } = useAsyncTrackingEvent(track, true);
  return { onSeen: triggerEvent, laneProps: { ref, onLoadCompleted: onDataLoaded } };
}
