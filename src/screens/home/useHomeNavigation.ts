import { useNavigation } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import type { UserSurvey } from '@/catalog/editorials/userSurvey';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
import { useHomeScreenName } from '@/navigation/useHomeScreenName';
import { useNavigateToCategory } from '@/navigation/useNavigateToCategory';
import { mapLocationOf } from '@/screens/address/map/defaultRegion';
import { useNavigateToCampaignList, useNavigateToWidget } from '@/screens/widgets';
import { getState } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** Lets the press feedback render before the next screen does. */
const inNextFrame = (step: () => void): void => void requestAnimationFrame(step);

/** The handlers of every press that leaves the home screen. */
export function useHomeNavigation() {
  const { navigate } = useNavigation();
  const homeRouteName = useHomeScreenName();
  const navigateToCategory = useNavigateToCategory();
  const onWidgetPress = useNavigateToWidget();
  const onExpandCampaignSwimlane = useNavigateToCampaignList();

  const header = {
    onNavigateToAddressPress: () =>
      inNextFrame(() => {
        AnalyticsService.trackAddressWidgetClicked();
        navigate('AddressScreen');
      }),
    onNavigateToTovuPlusSelectionModalPress: () => {
      AnalyticsService.trackAssortmentBottomSheetClicked();
      navigate('TovuPlusSelectionModal');
    },
  };

  const content = {
    onWidgetPress,
    onExpandCampaignSwimlane,
    onProductPress: (product: CardProduct, location: LocationAttributes = {}) =>
      inNextFrame(() => {
        const quantity = product.quantity ?? 0;
        // Unlike other screens, home reports the stock as "Number of SKUs".
        AnalyticsService.trackProductTileClicked(
          { 'Number of SKUs': quantity, 'Number of SKUs Out of Stock': quantity ? 0 : 1 },
          [product.sku],
          [location],
        );
        navigate('ProductDetailsStack', {
          screen: 'ProductDetailsScreen',
          params: { product, location },
        });
      }),
    onPressCategory: (categoryId: string, categoryName: string) => {
      AnalyticsService.trackCategoryClicked({
        'Category ID': [categoryId],
        'Category Name': [categoryName],
      });
      navigateToCategory({ categoryId, redirectedFrom: homeRouteName });
    },
    onPressCategoryHeader: () =>
      inNextFrame(() =>
        navigate('BottomTabNavigator', {
          screen: 'Explore',
          params: { screen: 'ExploreTabScreen' },
        }),
      ),
    onPressSearch: () => {
      AnalyticsService.trackSearchWidgetClicked();
      inNextFrame(() => navigate('BottomTabNavigator', { screen: 'SearchScreen' }));
    },
    onOrderHistoryPress: () => {
      AnalyticsService.trackOrderHistoryWidgetClicked();
      inNextFrame(() => {
        if (selectIsLoggedIn(getState())) navigate('BottomTabNavigator', { screen: 'OrdersStack' });
        else navigate('AllOrdersBottomSheetScreen');
      });
    },
    onUserPointsPress: () => {
      AnalyticsService.trackWalletWidgetClicked();
      inNextFrame(() => navigate('UserPointsScreen'));
    },
    onReferralCodePress: () => {
      AnalyticsService.trackReferralCodeWidgetClicked();
      inNextFrame(() => navigate('ReferralCodeScreen'));
    },
    onPressSurvey: () => {
      AnalyticsService.trackProgressiveProfilingClicked();
      inNextFrame(() => navigate('ProgressiveProfilingScreen'));
    },
    onPressSurveyInfo: (survey: UserSurvey) =>
      inNextFrame(() => navigate('ProgressiveProfilingInfoScreen', { survey })),
    onToastPress: () => navigate('OpenHoursScreen', { path: OpenHoursPaths.HomeScreen }),
    handleMapNavigation: () =>
      inNextFrame(() => {
        const address = selectDeliveryAddress(getState());
        navigate('MapScreen', { backButton: true, location: mapLocationOf(address), address });
        if (!address.lat) LOG.warn('User Delivery Coordinates Not Found');
      }),
  };

  return { header, content };
}
