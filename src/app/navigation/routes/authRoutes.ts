import { AllCountriesListScreen } from '@/screens/auth/allCountriesList/AllCountriesListScreen';
import { CreateUserScreen } from '@/screens/auth/createUser/CreateUserScreen';
import { LoginModalScreen } from '@/screens/auth/loginModal/LoginModalScreen';
import { RequestNumberScreen } from '@/screens/auth/requestNumber/RequestNumberScreen';
import { VerificationCodeScreen } from '@/screens/auth/verificationCode/VerificationCodeScreen';
import { AuthScreenNavigator } from '../AuthScreenNavigator';
import { page, swipedSheet } from './routeEntry';

export const authRoutes = {
  AuthStack: page(() => AuthScreenNavigator),
  LoginModalScreen: swipedSheet(() => LoginModalScreen),
  RequestNumberScreen: page(() => RequestNumberScreen),
  VerificationCodeScreen: page(() => VerificationCodeScreen),
  CreateUserScreen: page(() => CreateUserScreen),
  AllCountriesListScreen: swipedSheet(() => AllCountriesListScreen),
};
