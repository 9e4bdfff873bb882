import { useNavigation } from '@react-navigation/native';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Sheet } from '@/ui';
import { LoginContainer } from '../number/LoginContainer';
import { usePhoneLogin } from '../number/usePhoneLogin';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';

/** The sign-in as a sheet over the cart. */
export function LoginModalScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'LoginModalScreen'>();
  const closeSheet = useCloseSheet();
  const login = usePhoneLogin({
    redirectAfterAuth: params.redirectAfterAuth,
    incorrectNumberCodes: [VerificationErrorCodes.INVALID_PHONE_NUMBER_FIREBASE],
    onCodeSent: (codeParams) => {
      closeSheet();
      navigation.navigate('VerificationCodeScreen', codeParams);
    },
  });
  return (
    <Sheet fullScreen onClose={closeSheet}>
      <LoginContainer fullScreen={false} {...login} />
    </Sheet>
  );
}
