import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { AuthStackParamList } from '@/navigation/routes';
import { LoginContainer } from './number/LoginContainer';
import { usePhoneLogin } from './number/usePhoneLogin';
import { VerificationErrorCodes } from './signIn/verificationErrorCodes';

export function LoginScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<AuthStackParamList, 'LoginScreen'>>();
  const login = usePhoneLogin({
    redirectAfterAuth: params?.redirectAfterAuth,
    incorrectNumberCodes: [
      VerificationErrorCodes.INVALID_PHONE_NUMBER_FIREBASE,
      VerificationErrorCodes.INVALID_PHONE_NUMBER,
    ],
    onCodeSent: (codeParams) => navigation.navigate('VerificationCodeScreen', codeParams),
  });
  return <LoginContainer fullScreen {...login} />;
}
