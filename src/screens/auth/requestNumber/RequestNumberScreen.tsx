import { useNavigation } from '@react-navigation/native';
import { useRouteParams } from '@/navigation/useRouteParams';
import { AuthPage } from '../AuthPage';
import { CreateUserScreenContext } from '../countries/CreateUserScreenContext';
import { LoginHeaderContainer } from '../number/LoginHeaderContainer';
import { RequestNumberContainer } from './RequestNumberContainer';

export function RequestNumberScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'RequestNumberScreen'>();
  const onPressCountriesList = () => navigation.navigate('AllCountriesListScreen');
  return (
    <CreateUserScreenContext value={{ onPressCountriesList }}>
      <AuthPage header={<LoginHeaderContainer />}>
        <RequestNumberContainer {...params} />
      </AuthPage>
    </CreateUserScreenContext>
  );
}
