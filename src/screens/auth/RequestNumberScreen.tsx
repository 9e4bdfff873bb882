import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { AuthStackParamList } from '@/navigation/routes';
import { AuthPage } from './AuthPage';
import { CreateUserScreenContext } from './countries/CreateUserScreenContext';
import { LoginHeaderContainer } from './number/LoginHeaderContainer';
import { RequestNumberContainer } from './number/RequestNumberContainer';

export function RequestNumberScreen() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<AuthStackParamList, 'RequestNumberScreen'>>();
  const onPressCountriesList = () => navigation.navigate('AllCountriesListScreen');
  return (
    <CreateUserScreenContext value={{ onPressCountriesList }}>
      <AuthPage header={<LoginHeaderContainer />}>
        <RequestNumberContainer {...params} />
      </AuthPage>
    </CreateUserScreenContext>
  );
}
