import { AllCountriesListScreen } from '@/screens/auth/allCountriesList/AllCountriesListScreen';
import { CreateUserScreen } from '@/screens/auth/createUser/CreateUserScreen';
import { LoginModalScreen } from '@/screens/auth/loginModal/LoginModalScreen';
import { RequestNumberScreen } from '@/screens/auth/requestNumber/RequestNumberScreen';
import { VerificationCodeScreen } from '@/screens/auth/verificationCode/VerificationCodeScreen';
import { AuthScreenNavigator } from '../AuthScreenNavigator';
import { type RouteEntry, page, swipedSheet } from './routeEntry';

export const authRoutes: RouteEntry[] = [
  page('AuthStack', AuthScreenNavigator),
  swipedSheet('LoginModalScreen', LoginModalScreen),
  page('RequestNumberScreen', RequestNumberScreen),
  page('VerificationCodeScreen', VerificationCodeScreen),
  page('CreateUserScreen', CreateUserScreen),
  swipedSheet('AllCountriesListScreen', AllCountriesListScreen),
];
