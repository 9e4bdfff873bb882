import {
  getCurrentRouteName,
  getPreviousRouteName,
  getPreviousRouteParams,
  isPreviousRouteClosed,
} from '@/platform/navigation/navigationRef';

interface Moves {
  navigation: {
    goBack(): void;
    navigate(name: string, params?: object): void;
  };
}

/** Goes back to the screen that the customer came from, also when it belongs to another tab. */
export function handleHardwareBackButton({ navigation }: Moves): true {
  const name = getPreviousRouteName();
  // A screen that the customer went back from is not where they came from.
  if (!name || name === getCurrentRouteName() || isPreviousRouteClosed()) {
    navigation.goBack();
  } else {
    navigation.navigate(name, getPreviousRouteParams());
  }
  return true;
}
