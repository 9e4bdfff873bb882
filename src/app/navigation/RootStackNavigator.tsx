import { useState } from 'react';
import { createStackNavigator } from '@/navigation/createStackNavigator';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { getState } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { accountRoutes } from './routes/accountRoutes';
import { addressRoutes } from './routes/addressRoutes';
import { authRoutes } from './routes/authRoutes';
import { cartRoutes } from './routes/cartRoutes';
import { checkoutRoutes } from './routes/checkoutRoutes';
import { orderRoutes } from './routes/orderRoutes';
import { paymentRoutes } from './routes/paymentRoutes';
import { productRoutes } from './routes/productRoutes';
import { pushRoutes } from './routes/pushRoutes';
import type { RouteEntry } from './routes/routeEntry';
import { shopRoutes } from './routes/shopRoutes';

const Stack = createStackNavigator();

const routes = {
  ...addressRoutes,
  ...shopRoutes,
  ...productRoutes,
  ...cartRoutes,
  ...paymentRoutes,
  ...orderRoutes,
  ...authRoutes,
  ...accountRoutes,
  ...pushRoutes,
};

export type RootRouteName = keyof typeof routes | keyof typeof checkoutRoutes;

const toScreens = (table: Record<string, RouteEntry>) =>
  Object.entries(table).map(([name, route]) => <Stack.Screen key={name} name={name} {...route} />);

/** Every page, sheet and dialog of the app; the tabs are one of them. */
export function RootStackNavigator() {
  // Read once: after a later hub choice, the address screens navigate themselves.
  const [initialRouteName] = useState(() =>
    selectHubId(getState()) ? 'BottomTabNavigator' : 'IntroScreen',
  );
  return (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={defaultScreenOptions}>
      {toScreens(routes)}
      <Stack.Group screenOptions={{ animation: 'slide_from_right' }}>
        {toScreens(checkoutRoutes)}
      </Stack.Group>
    </Stack.Navigator>
  );
}
