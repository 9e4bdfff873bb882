import type { NavigationProp } from '@react-navigation/native';
import {
  getCurrentRouteName,
  getPreviousRouteName,
  getPreviousRouteParams,
  isPreviousRouteClosed,
} from '@/platform/navigationRef';
import type { AppParamList } from './routes';

interface Moves {
  navigation: Pick<NavigationProp<AppParamList>, 'goBack' | 'navigate'>;
}

/** Goes back to the screen that the customer came from, also when it belongs to another tab. */
export function handleHardwareBackButton({ navigation }: Moves): true {
  const name = getPreviousRouteName();
  // A screen that the customer went back from is not where they came from.
  if (!name || name === getCurrentRouteName() || isPreviousRouteClosed()) {
    navigation.goBack();
  } else {
    // Names and parameters were recorded together.
    const params = getPreviousRouteParams();
    navigation.navigate({ name, params } as Parameters<Moves['navigation']['navigate']>[0]);
  }
  return true;
}
