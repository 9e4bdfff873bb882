import { useNavigation } from '@react-navigation/native';
import { fetchSponsoredProductsForCategory } from '@/catalog/sponsored/fetchSponsoredProducts';
import { useAppDispatch } from '@/state/access';
import type { CategoryScreenParams } from './routes';

/** Requests a category's ads, and opens it above the grid. */
export function useNavigateToCategory() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  return (params: CategoryScreenParams) => {
    dispatch(fetchSponsoredProductsForCategory({ categoryId: params.categoryId }));
    navigation.navigate('BottomTabNavigator', {
      screen: 'Explore',
      params: { screen: 'CategoryScreen', initial: false, params },
    });
  };
}
