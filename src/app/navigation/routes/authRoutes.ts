import { AllCountriesListScreen } from '@/screens/auth/AllCountriesListScreen';
import { CreateUserScreen } from '@/screens/auth/CreateUserScreen';
import { LoginModalScreen } from '@/screens/auth/LoginModalScreen';
import { RequestNumberScreen } from '@/screens/auth/RequestNumberScreen';
import { VerificationCodeScreen } from '@/screens/auth/VerificationCodeScreen';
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
