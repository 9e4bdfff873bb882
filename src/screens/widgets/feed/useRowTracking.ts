import { useNavigation } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useAsyncTrackingEvent } from '@/analytics/useAsyncTrackingEvent';
import type { CategorySummary, InventoryProduct } from '@/api/parsers/products/productRecords';
import type { CampaignWidgetData, EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { forkProductSwimlaneItemViewed } from '@/catalog/editorials/forkProductSwimlaneItemViewed';
import { WidgetTypes, isSwimlane } from '@/catalog/editorials/widgetTypes';
import { useStableCallback } from '@/lib/useStableCallback';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useAppDispatch } from '@/state/access';
import { trackCampaignView } from '../campaigns/campaignEvents';
import { trackCategoryGroupView } from '../CategorySwimlaneContainer';
import type { RowHandles } from './rowHandles';

export type RowTracking = ReturnType<typeof useRowTracking>;

/** Reports to analytics what the feed's rows show. The functions keep their identity. */
export function useRowTracking(rows: readonly EditorialContainer[], handles: RowHandles) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  const trackBuyAgain = (products: InventoryProduct[]) => {
    const index = rows.findIndex(({ containerType }) => containerType === WidgetTypes.BUY_AGAIN);
    const row = rows[index];
    if (!row) return;
    const campaign = trackCampaignView({ id: WidgetTypes.BUY_AGAIN, ...row, products }, index);
    for (const position of handles.visiblePositions(row)) {
      const product = products[position];
      if (!product) continue;
      const location = product.locationAttributes ?? {};
      AnalyticsService.trackProductTileViewed([product.sku], [location], campaign);
    }
  };
  const buyAgain = useAsyncTrackingEvent(trackBuyAgain);

  const onRowViewed = useStableCallback(
    (row: EditorialContainer, index: number, skipProductViewed: boolean = false) => {
      // A sponsored lane reports itself once loaded, also in a tab that has never been shown.
      if (!navigation.isFocused()) return;
      const visibleIndices = handles.visiblePositions(row);
      if (isSwimlane(row.containerType)) {
        // The lane's own list, in which late ads come behind the first cards.
        const shown = (handles.laneOf(row)?.getData() ?? []) as readonly InventoryProduct[];
        const visibleProducts = visibleIndices.flatMap((position) => shown[position] ?? []);
        const view = { item: row, index, visibleProducts, skipProductViewed };
        dispatch(forkProductSwimlaneItemViewed(view));
        return;
      }
      switch (row.containerType) {
        case WidgetTypes.MENU_WIDGET:
          break;
        case WidgetTypes.BUY_AGAIN:
          buyAgain.triggerEvent();
          break;
        case WidgetTypes.SURVEYS_WIDGET:
          AnalyticsService.trackProgressiveProfilingViewed();
          break;
        case WidgetTypes.CATEGORIES: {
          const groups = (handles.laneOf(row)?.getData() ?? []) as readonly CategorySummary[][];
          for (const position of visibleIndices) trackCategoryGroupView(groups[position] ?? []);
          break;
        }
        default:
          for (const position of visibleIndices) {
            const campaign = row.campaignsWidgetData[position];
            if (campaign) trackCampaignView(campaign, index, position);
          }
      }
    },
  );

  const onEggSnap = useStableCallback((position: number, campaign: CampaignWidgetData) => {
    const index = rows.findIndex(({ editorialId }) => editorialId === campaign.editorialId);
    runAfterInteractions(() => trackCampaignView(campaign, index, position));
  });

  return { onRowViewed, onEggSnap, onBuyAgainLoaded: buyAgain.onDataLoaded };
}
