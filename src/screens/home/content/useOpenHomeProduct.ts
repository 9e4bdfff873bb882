import { AnalyticsService } from '@/analytics/AnalyticsService';
import { type ProductPressHandler, useNavigateToProduct } from '@/screens/product';

/** Tracks the press, and opens the page. Home's event reports the stock itself as "Number of SKUs". */
export function useOpenHomeProduct(): ProductPressHandler {
  const navigateToProduct = useNavigateToProduct();
  return (product, location) => {
    const stock = product.quantity ?? 0;
    AnalyticsService.trackProductTileClicked(
      { 'Number of SKUs': stock, 'Number of SKUs Out of Stock': stock ? 0 : 1 },
      [product.sku],
      [location],
    );
    navigateToProduct(product, location);
  };
}
