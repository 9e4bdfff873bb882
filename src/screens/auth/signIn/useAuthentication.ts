import { StackActions, useNavigation } from '@react-navigation/native';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { becomeGuest } from '@/session/logOutUser';
import { useAppDispatch } from '@/state/access';
import { type UserCheck, setUserState } from '@/state/user/userSlice';
import { startPhoneNumberSignIn } from './codeRequest';
import { completePhoneNumberSignIn, completeUserProfile } from './phoneSignIn';

/** The steps of a phone sign-in. The first three are for `useRequest`, and never reject. */
export function useAuthentication() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const navigateToHomeScreen = useNavigateToHomeScreen();

  /** Signs the customer in, and takes them on to where the sign-in was started from. */
  const enter = (profile: UserCheck, redirectAfterAuth?: string) => {
    dispatch(setUserState(profile));
    const redirectedFrom = 'LoginScreen';
    if (!profile.user) {
      navigation.dispatch(StackActions.replace('CreateUserScreen', { redirectAfterAuth }));
    } else if (redirectAfterAuth === 'CheckoutScreen') {
      navigation.navigate('CartScreen', { redirectedFrom, redirectActionType: 'createOrder' });
    } else if (redirectAfterAuth === 'CartScreen') {
      navigation.navigate('CartScreen', { redirectedFrom });
    } else {
      navigateToHomeScreen({ isAfterSignIn: true });
    }
  };

  return {
    startPhoneNumberSignIn,
    completePhoneNumberSignIn,
    completeUserProfile,
    enter,
    resetStateOnError: becomeGuest,
  };
}
