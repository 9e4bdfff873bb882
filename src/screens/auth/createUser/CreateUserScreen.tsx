import { useNavigation } from '@react-navigation/native';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { SignUpContainer } from './SignUpContainer';

/** Completes a new customer's profile after their first sign-in. */
export function CreateUserScreen() {
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const params = useRouteParams<'CreateUserScreen'>();
  const redirectAfterAuth = params.redirectAfterAuth;

  const leave = () => {
    if (redirectAfterAuth === 'CheckoutScreen') navigation.navigate('CartScreen');
    else navigateToHomeScreen({ isAfterSignIn: true });
  };

  return (
    <SignUpContainer showHeaderTitle redirectAfterAuth={redirectAfterAuth} onSignUpCancel={leave} />
  );
}
