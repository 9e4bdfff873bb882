import { useNavigation } from '@react-navigation/native';
import type { CampaignTrackerArgs, EventAttributes } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';

/** Sends "Product Tile Clicked" for a press on one product. */
export function trackProductPress(
  { sku, quantity }: CardProduct,
  location: LocationAttributes = {},
  campaign?: CampaignTrackerArgs,
  searchArgs?: EventAttributes,
): void {
  const soldOut = quantity === 0 ? 1 : 0;
  AnalyticsService.trackProductTileClicked(
    { 'Number of SKUs': 1 - soldOut, 'Number of SKUs Out of Stock': soldOut },
    [sku],
    [location],
    campaign,
    searchArgs,
  );
}

/** Opens a product's page, and tracks nothing. */
export function useNavigateToProduct() {
  const navigation = useNavigation();
  return (
    product: CardProduct,
    location?: LocationAttributes,
    campaignTrackerArgs?: CampaignTrackerArgs,
  ) =>
    navigation.navigate('ProductDetailsStack', {
      screen: 'ProductDetailsScreen',
      params: { product, location, campaignTrackerArgs },
    });
}
