import { useSyncExternalStore } from 'react';
import { getCurrentRouteName, navigationRef } from '@/platform/navigation/navigationRef';

const ROUTE = 'OrderRatingStackNavigator';

/** The second confirms the choice; it closes by itself, along with whatever has opened above it. */
const ASSORTMENT_ROUTES = ['TovuPlusSelectionModal', 'TovuPlusCoreSelectedAnimationScreen'];

const isRatingFlowOpen = () =>
  navigationRef.isReady() &&
  Boolean(navigationRef.getRootState()?.routes.some(({ name }) => name === ROUTE));

const isChoosingAssortment = () => ASSORTMENT_ROUTES.includes(getCurrentRouteName());

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

export const useIsRatingFlowOpen = () => useSyncExternalStore(subscribe, isRatingFlowOpen);
export const useIsChoosingAssortment = () => useSyncExternalStore(subscribe, isChoosingAssortment);

/** Leaves an open flow alone: navigating to it again would drop its `returnRatingTo`. */
export function openRatingFlow(): void {
  if (navigationRef.isReady() && !isRatingFlowOpen()) navigationRef.navigate(ROUTE);
}
