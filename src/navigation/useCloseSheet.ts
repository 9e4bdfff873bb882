import {
  type NavigationState,
  type PartialState,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { closingScreens } from '@/platform/navigation/closingScreens';
import { navigationRef } from '@/platform/navigation/navigationRef';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Removes the calling screen's own route, whatever has opened above it, and does nothing once that
 * route is gone. `goBack` after an `await` would pop the screen below a sheet that the customer has
 * closed meanwhile. The function returns whether it closed anything.
 */
export function useCloseSheet(): () => boolean {
  const { key } = useRoute();
  const navigation = useNavigation();
  return () => {
    if (!navigationRef.isReady() || closingScreens.has(navigation)) return false;
    // The first screen of a nested stack closes with its stack.
    const closable = pathTo(key, navigationRef.getRootState()).findLast(
      ({ state, index }) => state.type === 'stack' && index > 0,
    );
    if (!closable) return false;
    const { state, index } = closable;
    // With a source and a target, `pop` removes that route instead of the top one.
    const source = state.routes[index]?.key;
    navigationRef.dispatch({ ...StackActions.pop(), source, target: state.key });
    return true;
  };
}

/** The route's position in each navigator from the root down; empty when the route is gone. */
function pathTo(routeKey: string, state: State | undefined): { state: State; index: number }[] {
  if (!state) return [];
  for (const [index, route] of state.routes.entries()) {
    const below = pathTo(routeKey, route.state);
    if (route.key === routeKey || below.length) return [{ state, index }, ...below];
  }
  return [];
}
