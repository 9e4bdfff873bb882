import { useSyncExternalStore } from 'react';
import {
  getCurrentRouteName,
  isRouteOpen,
  navigationRef,
} from '@/platform/navigation/navigationRef';

const ROUTE = 'OrderRatingStackNavigator';

/** The second confirms the choice; it closes by itself, along with whatever has opened above it. */
const ASSORTMENT_ROUTES = ['TovuPlusSelectionModal', 'TovuPlusCoreSelectedAnimationScreen'];

const isRatingFlowOpen = () => isRouteOpen(ROUTE);

/** A checkout stays open below the new order, whose code the customer may have to pay. */
const mustRatingWait = () =>
  ASSORTMENT_ROUTES.includes(getCurrentRouteName()) || isRouteOpen('NativeCheckoutScreen');

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

export const useIsRatingFlowOpen = () => useSyncExternalStore(subscribe, isRatingFlowOpen);
export const useMustRatingWait = () => useSyncExternalStore(subscribe, mustRatingWait);

/** Leaves an open flow alone: navigating to it again would drop its `returnRatingTo`. */
export function openRatingFlow(): void {
  if (navigationRef.isReady() && !isRatingFlowOpen()) navigationRef.navigate(ROUTE);
}
