import { CommonActions, useNavigation } from '@react-navigation/native';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';

/** Opens the route that the verification was started for; home when there is none. */
export function useLeaveVerification(redirectAfterAuth: string | undefined) {
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();

  return (popUpMobileVerifiedInfo?: boolean) => {
    const params = { isAfterSignIn: true, popUpMobileVerifiedInfo };
    switch (redirectAfterAuth) {
      case 'CheckoutScreen':
        return navigation.navigate('CartScreen');
      // Routes inside a tab cannot be opened by name from here.
      case undefined:
      case 'HomeScreen':
      case 'New User Home Screen':
        return navigateToHomeScreen(params);
      case 'UserScreen':
        return navigation.navigate('BottomTabNavigator', {
          screen: 'User',
          params: { screen: 'UserScreen' },
        });
      default:
        return navigation.dispatch(CommonActions.navigate(redirectAfterAuth, params));
    }
  };
}
