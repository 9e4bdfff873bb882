import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { AuthStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { PlaceholderScreen } from './PlaceholderScreen';

const Stack = createStackNavigator<AuthStackParamList>();

/** Sign-in with a phone number, from the number to the finished profile. */
export function AuthScreenNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
      <Stack.Screen name="LoginScreen" component={PlaceholderScreen} />
      <Stack.Screen name="RequestNumberScreen" component={PlaceholderScreen} />
      <Stack.Screen name="VerificationCodeScreen" component={PlaceholderScreen} />
      <Stack.Screen name="CreateUserScreen" component={PlaceholderScreen} />
    </Stack.Navigator>
  );
}
