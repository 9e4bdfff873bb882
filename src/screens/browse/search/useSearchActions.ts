import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { useNavigateToCategory } from '@/navigation/useNavigateToCategory';
import { IS_ANDROID } from '@/platform/constants';
import { useNavigateToProduct } from '@/screens/product';
import { useNavigateToCampaignList } from '@/screens/widgets';
import { categoryAttributes } from '../categoryAttributes';

/** What the presses on the search tab do. */
export type SearchActions = ReturnType<typeof useSearchActions>;

export function useSearchActions() {
  const navigation = useNavigation();
  const navigateToProduct = useNavigateToProduct();
  const navigateToCategory = useNavigateToCategory();
  const onExpandCampaignSwimlane = useNavigateToCampaignList();

  // Naming the grid also closes a category that is open above it.
  const openCategoryGrid = () =>
    navigation.navigate('BottomTabNavigator', {
      screen: 'Explore',
      params: { screen: 'ExploreTabScreen' },
    });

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
    requestAnimationFrame(() =>
      AnalyticsService.trackProductTileClicked(
        { 'Number of SKUs': inStock, 'Number of SKUs Out of Stock': 1 - inStock },
        [product.sku],
        location && [location],
        {},
        searchAttributes,
      ),
    );
    navigateToProduct(product, location);
  };

  const onCategoryPress = (categoryId: string, title: string) => {
    AnalyticsService.trackCategoryClicked(categoryAttributes(categoryId, title));
    requestAnimationFrame(() => navigateToCategory({ categoryId }));
  };

  return {
    onProductCardPress,
    onCategoryPress,
    onExpandCampaignSwimlane,
    onPressExpandCategories: openCategoryGrid,
    onExplorePress: openCategoryGrid,
    onPressProductRequestModal: () => navigation.navigate('ProductRequestScreen'),
  };
}
