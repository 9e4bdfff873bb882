import { useNavigation } from '@react-navigation/native';
import { fetchSponsoredProductsForCategory } from '@/catalog/sponsored/fetchSponsoredProducts';
import { useStableCallback } from '@/lib/useStableCallback';
import { useAppDispatch } from '@/state/access';
import type { CategoryScreenParams } from './routes';

/** Requests a category's ads, then opens it above the grid. The function keeps its identity. */
export function useNavigateToCategory() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  return useStableCallback((params: CategoryScreenParams) => {
    requestAnimationFrame(() => {
      dispatch(fetchSponsoredProductsForCategory({ categoryId: params.categoryId }));
      requestAnimationFrame(() =>
        navigation.navigate('BottomTabNavigator', {
          screen: 'Explore',
          params: { screen: 'CategoryScreen', initial: false, params },
        }),
      );
    });
  });
}
