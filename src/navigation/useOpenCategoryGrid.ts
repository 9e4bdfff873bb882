import { useNavigation } from '@react-navigation/native';

/** Opens the tab with all categories, and closes a category that is open in it. */
export function useOpenCategoryGrid() {
  const navigation = useNavigation();
  return () =>
    navigation.navigate('BottomTabNavigator', {
      screen: 'Explore',
      params: { screen: 'ExploreTabScreen' },
    });
}
