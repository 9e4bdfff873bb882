import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import type { HomeStackParamList } from './routes';
import { useHomeScreenName } from './useHomeScreenName';

const WINDOW = 1000;

/** The way home: of calls within one second only the first counts. */
export default function useNavigateToHomeScreen() {
  const navigation = useNavigation();
  const screen = useHomeScreenName();
  return useMemo(() => {
    let lastRun = -Infinity;
    return (params?: HomeStackParamList['HomeScreen']): void => {
      const now = performance.now();
      if (now - lastRun < WINDOW) return;
      lastRun = now;
      // By way of the tabs, since the home tab may never have been opened.
      navigation.navigate('BottomTabNavigator', {
        screen: 'HomeStack',
        params: { screen, params },
      });
    };
  }, [navigation, screen]);
}
