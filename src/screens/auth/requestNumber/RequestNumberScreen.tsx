import { useRouteParams } from '@/navigation/useRouteParams';
import { AuthPage } from '../AuthPage';
import { LoginHeaderContainer } from '../number/LoginHeaderContainer';
import { RequestNumberContainer } from './RequestNumberContainer';

export function RequestNumberScreen() {
  const params = useRouteParams<'RequestNumberScreen'>();
  return (
    <AuthPage header={<LoginHeaderContainer />}>
      <RequestNumberContainer {...params} />
    </AuthPage>
  );
}
