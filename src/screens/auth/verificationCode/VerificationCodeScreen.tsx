import { useRouteParams } from '@/navigation/useRouteParams';
import { AuthPage } from '../AuthPage';
import { LoginHeaderContainer } from '../number/LoginHeaderContainer';
import { useLeaveVerification } from './useLeaveVerification';
import { VerificationCodeContainer } from './VerificationCodeContainer';

/** Takes the code from the text message, for a sign-in or a phone verification. */
export function VerificationCodeScreen() {
  const params = useRouteParams<'VerificationCodeScreen'>();
  const leave = useLeaveVerification(params.redirectAfterAuth);
  return (
    <AuthPage testID="verification-screen" header={<LoginHeaderContainer showTitle />}>
      <VerificationCodeContainer {...params} onComplete={leave} />
    </AuthPage>
  );
}
