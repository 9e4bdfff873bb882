import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { useStableCallback } from '@/lib/useStableCallback';
import { useNavigateToProduct } from '../product';

/** Tracks the press, and opens the page. The cart's event reports the stock as "Number of SKUs". */
export function useOpenCartProduct(campaign?: CampaignTrackerArgs) {
  const navigateToProduct = useNavigateToProduct();
  return useStableCallback((product: CardProduct, location: LocationAttributes = {}) => {
    const stock = product.quantity ?? 0;
    const tracker = { ...campaign, sourceScreen: 'CartScreen' };
    AnalyticsService.trackProductTileClicked(
      { 'Number of SKUs': stock, 'Number of SKUs Out of Stock': stock ? 0 : 1 },
      [product.sku],
      [location],
      tracker,
    );
    navigateToProduct(product, location);
  });
}
