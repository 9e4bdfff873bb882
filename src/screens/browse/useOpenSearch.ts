import { useNavigation } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';

/** Opens the search tab with a way back. */
export function useOpenSearch() {
  const navigation = useNavigation();
  return () => {
    navigation.navigate('BottomTabNavigator', {
      screen: 'SearchScreen',
      params: { backButtonIsVisible: true },
    });
    AnalyticsService.trackSearchClicked();
  };
}
