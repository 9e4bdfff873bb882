import { useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useAsyncTrackingEvent } from '@/analytics/useAsyncTrackingEvent';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import type { TrackedCampaign } from '@/catalog/editorials/campaignTracking';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { useOnFocus } from '@/navigation/useOnFocus';
import type { ProductLaneHandle } from '@/screens/product';
import { trackCampaignView } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** Counted as seen when the lane cannot tell which cards it shows. */
const FIRST_CARDS = [0, 1];

type BuyAgainCampaign = TrackedCampaign & { displayTitle: string };

/** Tracks the "Buy Again!" lane like an editorial campaign, at each focus of the screen. */
export function useBuyAgainTracking(title: string) {
  const laneRef = useRef<ProductLaneHandle>(null);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);

  const track = (products: InventoryProduct[]) => {
    const campaign: BuyAgainCampaign = {
      id: WidgetTypes.BUY_AGAIN,
      containerType: WidgetTypes.BUY_AGAIN,
      editorialId: WidgetTypes.BUY_AGAIN,
      campaignType: 'Smart Swimlane',
      title,
      displayTitle: title,
      products,
    };
    const trackingData = trackCampaignView(campaign, 0, 0);
    if (!trackingData) return;
    for (const index of laneRef.current?.getVisibleIndices() ?? FIRST_CARDS) {
      const product = products[index];
      if (!product) continue;
      const { sku, locationAttributes = {} } = product;
      AnalyticsService.trackProductTileViewed([sku], [locationAttributes], trackingData);
    }
  };
  const { triggerEvent, onDataLoaded } = useAsyncTrackingEvent(track);

  useOnFocus(triggerEvent, isLoggedIn);

  return { laneRef, onLoadCompleted: onDataLoaded };
}
