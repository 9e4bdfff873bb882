import {
  CommonActions,
  type NavigationAction,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  StackRouter,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { closingScreens } from '@/platform/navigation/closingScreens';

const REMOVAL_DELAY_MS = 50;

type Navigation = NavigationProp<ParamListBase>;
type StackRouterArgs = Parameters<ReturnType<typeof StackRouter>['getStateForAction']>;

/** Shared by all sheets: an action that removes several of them is delayed only once. */
let isRepeating = false;

/** Delays every removal of the screen's route, so that `onRemoving` can start a fade-out. */
export function useDelayedRemoval(isEnabled: boolean, onRemoving: () => void): void {
  const navigation = useNavigation<Navigation>();
  const reportRemoving = useEffectEvent(onRemoving);

  useEffect(() => {
    if (!isEnabled) return;
    return navigation.addListener('beforeRemove', (event) => {
      const repeat = !isRepeating && prepareRepeat(navigation, event.data.action);
      if (!repeat) return;
      event.preventDefault();
      requestAnimationFrame(() => reportRemoving());
      closingScreens.add(navigation);
      setTimeout(() => {
        closingScreens.delete(navigation);
        repeatUndelayed(repeat);
      }, REMOVAL_DELAY_MS);
    });
  }, [isEnabled, navigation]);
}

function repeatUndelayed(repeat: () => void): void {
  isRepeating = true;
  try {
    repeat();
  } finally {
    isRepeating = false;
  }
}

/**
 * Returns a function that later does what `action` would do now. The action itself is repeated only
 * if its stack is unchanged: "pop to top" would otherwise also pop a screen opened meanwhile, and
 * a second "go back" the screen below the sheet.
 */
function prepareRepeat(
  navigation: Navigation | undefined,
  action: NavigationAction,
): (() => void) | undefined {
  if (!navigation) return undefined;
  const before = navigation.getState();
  const after = applyToStack(before, action);
  if (!after) return prepareRepeat(navigation.getParent(), action);

  return () => {
    const now = navigation.getState();
    const opened = now.routes.filter(({ key }) => !hasRoute(before, key));
    if (opened.length === 0 && now.routes.length === before.routes.length) {
      navigation.dispatch(action);
      return;
    }
    const kept = after.routes.filter(({ key }) => hasRoute(now, key) || !hasRoute(before, key));
    const routes = [...kept, ...opened];
    const state = { ...after, routes, index: routes.length - 1 } as NavigationState;
    navigation.dispatch({ ...CommonActions.reset(state), target: now.key });
  };
}

const hasRoute = ({ routes }: NavigationState, key?: string) =>
  routes.some((route) => route.key === key);

/** The state that `action` leads to, or null when it is meant for another navigator. */
function applyToStack(state: NavigationState, action: NavigationAction) {
  if (state.type !== 'stack' || (action.target && action.target !== state.key)) return null;
  // A "navigate" that removes a route goes back to a screen that is already in the stack.
  const popping =
    action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
  return StackRouter({}).getStateForAction(
    state as StackRouterArgs[0],
    popping as StackRouterArgs[1],
    { routeNames: state.routeNames, routeParamList: {}, routeGetIdList: {} },
  );
}
