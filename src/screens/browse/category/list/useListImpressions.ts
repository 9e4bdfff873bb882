import { AnalyticsService } from '@/analytics/AnalyticsService';
import { fetchSponsoredProductsForCategory } from '@/catalog/sponsored/fetchSponsoredProducts';
import { useImpressions } from '@/screens/product';
import { trackCampaignView } from '@/screens/widgets';
import { useAppDispatch } from '@/state/access';
import { type CategoryListItem, type ItemOf, isItem } from '../model/listItems';

export function trackWidgetCampaignViewed(
  { ref, containers }: ItemOf<'smallBannerWidget'>,
  rowNumber: number,
): void {
  for (const position of ref.current?.getVisibleIndices() ?? []) {
    const campaign = containers[0]?.campaignsWidgetData[position];
    if (campaign) trackCampaignView(campaign, rowNumber, position);
  }
}

/** Tracks the products and banners that come into view, and requests the ads of a sponsored row. */
export function useListImpressions(listData: readonly CategoryListItem[]) {
  const dispatch = useAppDispatch();
  const onItemViewed = (_: CategoryListItem, index: number) => {
    // The reported item may be of an earlier model, whose `ref` no longer holds the lane.
    const item = listData[index];
    if (!item) return;
    if (isItem(item, 'productCard')) {
      AnalyticsService.trackProductTileViewed([item.sku], [{ ...item.locationAttributes }]);
    } else if (isItem(item, 'smallBannerWidget')) {
      trackWidgetCampaignViewed(item, index);
    } else if (isItem(item, 'sponsoredProductCards')) {
      const { categoryId, categorySkus: skus } = item;
      dispatch(fetchSponsoredProductsForCategory({ categoryId, skus }));
    }
  };
  const { viewabilityConfig, onViewableItemsChanged } = useImpressions({ onItemViewed });
  return [{ viewabilityConfig, onViewableItemsChanged }];
}
