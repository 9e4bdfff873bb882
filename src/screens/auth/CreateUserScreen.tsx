import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { AuthStackParamList } from '@/navigation/routes';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { CreateUserScreenContext } from './countries/CreateUserScreenContext';
import { SignUpContainer } from './profile/SignUpContainer';

/** Completes a new customer's profile after their first sign-in. */
export function CreateUserScreen() {
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const { params } = useRoute<RouteProp<AuthStackParamList, 'CreateUserScreen'>>();
  const redirectAfterAuth = params?.redirectAfterAuth;

  const onPressCountriesList = () => navigation.navigate('AllCountriesListScreen');
  const leave = () => {
    if (redirectAfterAuth === 'CheckoutScreen') navigation.navigate('CartScreen');
    else navigateToHomeScreen({ isAfterSignIn: true });
  };

  return (
    <CreateUserScreenContext value={{ onPressCountriesList }}>
      <SignUpContainer
        showHeaderTitle
        redirectAfterAuth={redirectAfterAuth}
        onSignUpCancel={leave}
        onPrivacyPolicyLinkPress={() => navigation.navigate('PrivacyPolicyScreen')}
        onTermsOfUseLinkPress={() => navigation.navigate('TermsOfUseScreen')}
      />
    </CreateUserScreenContext>
  );
}
