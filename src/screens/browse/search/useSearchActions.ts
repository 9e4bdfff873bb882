import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { IS_ANDROID } from '@/platform/constants';
import { useNavigateToProduct } from '@/screens/product';

/** What the presses on the search tab do. */
export type SearchActions = ReturnType<typeof useSearchActions>;

export function useSearchActions() {
  const navigateToProduct = useNavigateToProduct();

  const onProductCardPress = (
    product: CardProduct,
    location?: LocationAttributes,
    searchQueryId?: string,
    searchResultPosition?: number,
  ) => {
    if (IS_ANDROID) Keyboard.dismiss();
    const inStock = product.quantity ? 1 : 0;
    const searchAttributes = {
      ...(searchQueryId ? { 'Search Query Id': searchQueryId } : {}),
      ...(searchResultPosition ? { 'Search Result Position': searchResultPosition } : {}),
    };
    AnalyticsService.trackProductTileClicked(
      { 'Number of SKUs': inStock, 'Number of SKUs Out of Stock': 1 - inStock },
      [product.sku],
      location && [location],
      {},
      searchAttributes,
    );
    navigateToProduct(product, location);
  };

  return { onProductCardPress };
}
