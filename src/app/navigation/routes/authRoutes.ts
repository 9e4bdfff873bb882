import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { AllCountriesListScreen } from '@/screens/auth/allCountriesList/AllCountriesListScreen';
import { CreateUserScreen } from '@/screens/auth/createUser/CreateUserScreen';
import { LoginModalScreen } from '@/screens/auth/loginModal/LoginModalScreen';
import { RequestNumberScreen } from '@/screens/auth/requestNumber/RequestNumberScreen';
import { VerificationCodeScreen } from '@/screens/auth/verificationCode/VerificationCodeScreen';
import { AuthScreenNavigator } from '../AuthScreenNavigator';
import { type RouteEntry, page, swipedSheet } from './routeEntry';

/**
 * An iPhone's swipe would leave the profile form without the question whether to cancel the sign-up.
 * Where the form doesn't take the swipe, the stack around it would.
 */
const authOptions: RouteEntry['options'] = ({ route }) => ({
  gestureEnabled: getFocusedRouteNameFromRoute(route) !== 'CreateUserScreen',
});

export const authRoutes = {
  AuthStack: { ...page(() => AuthScreenNavigator), options: authOptions },
  LoginModalScreen: swipedSheet(() => LoginModalScreen),
  RequestNumberScreen: page(() => RequestNumberScreen),
  VerificationCodeScreen: page(() => VerificationCodeScreen),
  CreateUserScreen: page(() => CreateUserScreen, { gestureEnabled: false }),
  AllCountriesListScreen: swipedSheet(() => AllCountriesListScreen),
};
