import { CommonActions, type NavigationProp } from '@react-navigation/native';
import { navigationRef } from '@/platform/navigation/navigationRef';
import type { AppParamList } from './routes';

/** Named, because a stack that still stands where it was opened would otherwise stay there. */
const firstPage = { routes: [{ name: 'ExploreTabScreen' }] };

/** Another hub or assortment has other categories: the Explore tab begins anew, wherever it is. */
export function resetCategoryTab(navigation: Pick<NavigationProp<AppParamList>, 'dispatch'>): void {
  const root = navigationRef.getRootState();
  if (!root) return;
  const routes = root.routes.map((route) => {
    if (route.name !== 'BottomTabNavigator' || !route.state) return route;
    const tabs = route.state.routes.map((tab) =>
      tab.name === 'Explore' ? { name: tab.name, key: tab.key, state: firstPage } : tab,
    );
    return { ...route, state: { ...route.state, routes: tabs } };
  });
  navigation.dispatch({ ...CommonActions.reset({ ...root, routes }), target: root.key });
}
