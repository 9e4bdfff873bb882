import { CommonActions, type NavigationProp } from '@react-navigation/native';
import { navigationRef } from '@/platform/navigation/navigationRef';
import type { AppParamList } from './routes';

/** Explicit: with the state only removed, a stack that has not navigated yet would not reset. */
const firstPage = { routes: [{ name: 'ExploreTabScreen' }] };

/**
 * Resets the Explore tab without focusing it, since another hub or assortment has other categories.
 */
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
