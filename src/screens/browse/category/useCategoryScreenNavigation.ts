import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { useStableCallback } from '@/lib/useStableCallback';
import { useHomeScreenName } from '@/navigation/useHomeScreenName';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { IS_ANDROID } from '@/platform/constants';
import { getPreviousRouteName } from '@/platform/navigation/navigationRef';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { useNavigateToProduct } from '@/screens/product';

/** The ways out of the category screen, including Android's back button. */
export function useCategoryScreenNavigation() {
  const navigation = useNavigation();
  const homeScreenName = useHomeScreenName();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const navigateToProduct = useNavigateToProduct();

  const goBack = () => {
    // Read first: going back makes this screen the previous route.
    const cameFromHome = getPreviousRouteName() === homeScreenName;
    navigation.goBack();
    if (cameFromHome) navigateToHomeScreen();
  };
  useScreenFocusedAndroidBackPress(goBack);

  const onProductCardPress = useStableCallback(
    (product: CardProduct, location: LocationAttributes) => {
      if (IS_ANDROID) Keyboard.dismiss();
      const attributes = {
        'Number of SKUs': product.quantity ?? 0,
        'Number of SKUs Out of Stock': product.quantity ? 0 : 1,
      };
      AnalyticsService.trackProductTileClicked(attributes, [product.sku], [location], {}, {});
      navigateToProduct(product, location);
    },
  );

  return { onProductCardPress, onBackPress: goBack };
}
