import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { OrdersStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { PlaceholderScreen } from './PlaceholderScreen';

const Stack = createStackNavigator<OrdersStackParamList>();

/** The customer's orders, from all of them to one. */
export function OrdersStackNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
      <Stack.Screen name="AllOrdersScreen" component={PlaceholderScreen} />
      <Stack.Screen name="PastOrderScreen" component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
