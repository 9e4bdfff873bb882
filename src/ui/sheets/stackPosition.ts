import { type NavigationState, useNavigationState } from '@react-navigation/native';
import { navigationRef } from '@/platform/navigation/navigationRef';

/** Transparent modals carry their presentation in the route's own parameters. */
function isPreviousScreenModal(state?: Pick<NavigationState, 'routes' | 'index'>): boolean {
  const params: { presentation?: unknown } | undefined = state?.routes[state.index - 1]?.params;
  return params?.presentation === 'transparentModal';
}

export function isPrevScreenModalInRootStack(): boolean {
  return navigationRef.isReady() && isPreviousScreenModal(navigationRef.getRootState());
}

export function useCurrentStackInfo() {
  return { isPrevScreenModal: useNavigationState(isPreviousScreenModal) };
}
