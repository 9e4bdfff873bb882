import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectExploreTabScreenCategories } from '@/catalog/inventorySelectors';
import { handleHardwareBackButton } from '@/navigation/handleHardwareBackButton';
import { useNavigateToCategory } from '@/navigation/useNavigateToCategory';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { WaitForCatalogue } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { Screen } from '@/ui';
import { categoryAttributes } from '../categoryAttributes';
import { CategoryGrid } from './CategoryGrid';
import { ExploreScreenPlaceholders } from './ExploreScreenPlaceholders';

const trackScreenViewed = () => AnalyticsService.trackDiscoveryScreenViewed();

/** The grid of the current assortment's categories. */
export function ExploreTabScreen() {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const [spotlights, catalog] = useAppSelector(selectExploreTabScreenCategories);
  const navigateToCategory = useNavigateToCategory();
  useFocusEffect(trackScreenViewed);
  useScreenFocusedAndroidBackPress(() => handleHardwareBackButton({ navigation }));

  const openCategory = (categoryId: string, title: string) => {
    AnalyticsService.trackCategoryClicked(categoryAttributes(categoryId, title));
    navigateToCategory({ categoryId });
  };

  return (
    <Screen testID="explore-screen" style={{ paddingTop: top }}>
      {spotlights.length > 0 ? (
        <CategoryGrid
          spotlights={spotlights}
          catalog={catalog}
          numColumns={3}
          onPress={openCategory}
        />
      ) : (
        <WaitForCatalogue>
          <ExploreScreenPlaceholders />
        </WaitForCatalogue>
      )}
    </Screen>
  );
}
