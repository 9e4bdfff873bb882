import { AuthScreenNavigator } from '../AuthScreenNavigator';
import { PlaceholderScreen } from '../PlaceholderScreen';
import { type RouteEntry, page, swipedSheet } from './routeEntry';

export const authRoutes: RouteEntry[] = [
  page('AuthStack', AuthScreenNavigator),
  swipedSheet('LoginModalScreen', PlaceholderScreen),
  page('RequestNumberScreen', PlaceholderScreen),
  page('VerificationCodeScreen', PlaceholderScreen),
  page('CreateUserScreen', PlaceholderScreen),
  swipedSheet('AllCountriesListScreen', PlaceholderScreen),
];
