import {
  getCurrentRouteName,
  getPreviousRouteName,
  getPreviousRouteParams,
  isPreviousRouteClosed,
} from '@/platform/navigation/navigationRef';

interface BackButtonOptions {
  navigation: {
    goBack(): void;
    navigate(name: string, params?: object): void;
  };
}

/** Goes back to the screen that the customer came from, also when it belongs to another tab. */
export function handleHardwareBackButton({ navigation }: BackButtonOptions): true {
  const name = getPreviousRouteName();
  // Never reopen a previous route that the customer has closed.
  if (!name || name === getCurrentRouteName() || isPreviousRouteClosed()) {
    navigation.goBack();
  } else {
    navigation.navigate(name, getPreviousRouteParams());
  }
  return true;
}
