import {
  getPreviousRouteName,
  getPreviousRouteParams,
  isPreviousRouteClosed,
  navigationRef,
} from '@/platform/navigation/navigationRef';

interface BackButtonOptions {
  navigation: {
    canGoBack(): boolean;
    goBack(): void;
    navigate(name: string, params?: object): void;
  };
}

/** Goes back to the screen that the customer came from, also when it belongs to another tab. */
export function handleHardwareBackButton({ navigation }: BackButtonOptions): true {
  const name = getPreviousRouteName();
  // `goBack` reaches another tab through the tabs' history. `navigate` would add that tab to the
  // history again, and back would alternate between the two for ever.
  const isAboveTabs = navigationRef.getRootState()?.routeNames.includes(name);
  // Never reopen a previous route that the customer has closed.
  if (isAboveTabs && !isPreviousRouteClosed()) navigation.navigate(name, getPreviousRouteParams());
  else if (navigation.canGoBack()) navigation.goBack();
  // The tabs have no history when a link has started the app on this one.
  else navigation.navigate('HomeStack');
  return true;
}
