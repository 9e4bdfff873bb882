import { useNavigation } from '@react-navigation/native';
import { useThrottled } from '@/lib/useThrottled';
import type { HomeStackParamList } from './routes';
import { useHomeScreenName } from './useHomeScreenName';

const THROTTLE_MS = 1000;

/** Opens the home screen; of the calls within one second only the first counts. */
export default function useNavigateToHomeScreen() {
  const navigation = useNavigation();
  const screen = useHomeScreenName();
  return useThrottled((params?: HomeStackParamList['HomeScreen']) => {
    // Through the tabs, since the home tab may never have been opened.
    navigation.navigate('BottomTabNavigator', { screen: 'HomeStack', params: { screen, params } });
  }, THROTTLE_MS);
}
