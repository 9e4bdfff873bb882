import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { navigationRef } from '@/platform/navigation/navigationRef';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Updates the order on the route that shows it. Sets the params in place: the route exists in two
 * tabs, and navigating could pick the other.
 */
export function handBack(routeName: string, historicalOrder: HistoricalOrder): void {
  let state: State | undefined = navigationRef
    .getRootState()
    ?.routes.find(({ name }) => name === 'BottomTabNavigator')?.state;
  while (state) {
    const focused: State['routes'][number] | undefined = state.routes[state.index ?? 0];
    const shown = (focused?.params as { historicalOrder?: HistoricalOrder })?.historicalOrder;
    if (focused?.name === routeName && shown?.orderId === historicalOrder.orderId) {
      const params = { historicalOrder, fromScreen: 'OrderRatingStackNavigator' };
      navigationRef.dispatch({
        ...CommonActions.setParams(params),
        source: focused.key,
        target: state.key,
      });
    }
    state = focused?.state;
  }
}
