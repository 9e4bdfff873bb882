import { useNavigation } from '@react-navigation/native';
import { useRouteParams } from '@/navigation/useRouteParams';
import { LoginContainer } from '../number/LoginContainer';
import { usePhoneLogin } from '../number/usePhoneLogin';
import { VerificationErrorCodes } from '../signIn/verificationErrorCodes';

export function LoginScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'LoginScreen'>();
  const login = usePhoneLogin({
    redirectAfterAuth: params.redirectAfterAuth,
    incorrectNumberCodes: [
      VerificationErrorCodes.INVALID_PHONE_NUMBER_FIREBASE,
      VerificationErrorCodes.INVALID_PHONE_NUMBER,
    ],
    onCodeSent: (codeParams) => navigation.navigate('VerificationCodeScreen', codeParams),
  });
  return <LoginContainer fullScreen {...login} />;
}
