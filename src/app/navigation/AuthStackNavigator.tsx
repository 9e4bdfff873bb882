import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { UserStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { AccountSettingsScreen } from '@/screens/account/accountSettings/AccountSettingsScreen';
import { UserScreen } from '@/screens/account/user/UserScreen';

const Stack = createStackNavigator<UserStackParamList>();

/** The customer's menu and the settings of the account. */
export function AuthStackNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
      <Stack.Screen name="UserScreen" getComponent={() => UserScreen} />
      <Stack.Screen name="AccountSettingsScreen" getComponent={() => AccountSettingsScreen} />
    </Stack.Navigator>
  );
}
