import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { OrdersStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { AllOrdersScreen } from '@/screens/orders/allOrders/AllOrdersScreen';
import { PastOrderScreen } from '@/screens/orders/pastOrder/PastOrderScreen';

const Stack = createStackNavigator<OrdersStackParamList>();

/** The order list and the screen of one past order. */
export function OrdersStackNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
      <Stack.Screen name="AllOrdersScreen" getComponent={() => AllOrdersScreen} />
      <Stack.Screen name="PastOrderScreen" getComponent={() => PastOrderScreen} />
    </Stack.Navigator>
  );
}
