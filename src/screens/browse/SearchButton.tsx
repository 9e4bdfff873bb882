import { useNavigation } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { IconButton } from '@/ui';

/** Opens the search tab with a way back. */
export function SearchButton() {
  const t = useText();
  const navigation = useNavigation();
  const openSearch = () => {
    navigation.navigate('BottomTabNavigator', {
      screen: 'SearchScreen',
      params: { backButtonIsVisible: true },
    });
    AnalyticsService.trackSearchClicked();
  };
  return (
    <IconButton
      testID="search-button"
      iconName="search"
      accessibilityLabel={t('Search')}
      hitSlop={12}
      onPress={openSearch}
    />
  );
}
