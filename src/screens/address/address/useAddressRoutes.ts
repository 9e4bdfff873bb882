import { useNavigation } from '@react-navigation/native';
import type { RootStackParamList } from '@/navigation/routes';
import { useRouteParams } from '@/navigation/useRouteParams';

/** Opens the next screens with the address screen's own params, so that `initialUrl` travels on. */
export function useAddressRoutes() {
  const navigation = useNavigation();
  const params = useRouteParams<'AddressScreen'>();
  return {
    openMap: (own?: RootStackParamList['MapScreen']) =>
      navigation.navigate('MapScreen', { ...params, backButton: true, ...own }),
    openDetails: (own: RootStackParamList['SaveAddressScreen']) =>
      navigation.navigate('SaveAddressScreen', { ...params, ...own }),
  };
}
