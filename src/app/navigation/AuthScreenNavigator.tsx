import { createStackNavigator } from '@/navigation/createStackNavigator';
import type { AuthStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import { defaultScreenOptions } from '@/navigation/screenOptions';
import { CreateUserScreen } from '@/screens/auth/createUser/CreateUserScreen';
import { LoginScreen } from '@/screens/auth/login/LoginScreen';
import { RequestNumberScreen } from '@/screens/auth/requestNumber/RequestNumberScreen';
import { VerificationCodeScreen } from '@/screens/auth/verificationCode/VerificationCodeScreen';

const Stack = createStackNavigator<AuthStackParamList>();

/** Sign-in with a phone number, from the number to the finished profile. */
export function AuthScreenNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultScreenOptions} screenListeners={screenListeners}>
      <Stack.Screen name="LoginScreen" getComponent={() => LoginScreen} />
      <Stack.Screen name="RequestNumberScreen" getComponent={() => RequestNumberScreen} />
      <Stack.Screen name="VerificationCodeScreen" getComponent={() => VerificationCodeScreen} />
      <Stack.Screen
        name="CreateUserScreen"
        getComponent={() => CreateUserScreen}
        options={{ gestureEnabled: false }}
      />
    </Stack.Navigator>
  );
}
