import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { HomeStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { useHomeScreenName } from '@/navigation/useHomeScreenName';
import { HomeScreen } from '@/screens/home/HomeScreen';
import { useHomeModals } from '@/screens/home/reminders/useHomeModals';
import { AllOrdersScreen } from '@/screens/orders/allOrders/AllOrdersScreen';
import { PastOrderScreen } from '@/screens/orders/pastOrder/PastOrderScreen';

const Stack = createStackNavigator<HomeStackParamList>();

const HOME_NAMES: (keyof HomeStackParamList)[] = ['HomeScreen', 'New User Home Screen'];

type HomeRouter<Action extends NavigationAction> = Router<
  StackNavigationState<HomeStackParamList>,
  Action
>;

/** Renames the home route in place, keeping its params and the screens above it. */
const renameHome = <Action extends NavigationAction>(
  router: HomeRouter<Action>,
): Partial<HomeRouter<Action>> => ({
  getStateForRouteNamesChange: (state, config) => {
    const name = HOME_NAMES.find((home) => config.routeNames.includes(home));
    const routes = state.routes.map((route) =>
      name && HOME_NAMES.includes(route.name) ? { ...route, name } : route,
    );
    return router.getStateForRouteNamesChange({ ...state, routes }, config);
  },
});

export function HomeStackNavigator() {
  useHomeModals();
  return (
    <Stack.Navigator
      screenOptions={defaultScreenOptions}
      screenListeners={screenListeners}
      UNSTABLE_router={renameHome}
    >
      <Stack.Screen
        name={useHomeScreenName()}
        component={HomeScreen}
        options={{ animation: 'none' }}
      />
      <Stack.Screen name="PastOrderScreen" getComponent={() => PastOrderScreen} />
      <Stack.Screen name="AllOrdersScreen" getComponent={() => AllOrdersScreen} />
    </Stack.Navigator>
  );
}
