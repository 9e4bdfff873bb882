import { useSyncExternalStore } from 'react';
import {
  getCurrentRouteName,
  isRouteOpen,
  navigationRef,
} from '@/platform/navigation/navigationRef';
import { useIsDialogShown } from '@/ui';

const ROUTE = 'OrderRatingStackNavigator';

/** Sheets that ask the customer something, mostly by themselves. */
const QUESTION_ROUTES = [
  'PushNotificationRequestModal',
  'OrderPushNotificationReminderScreen',
  'TovuV1NotificationModal',
  'TovuPlusSelectionModal',
  // Confirms the choice, and closes by itself, along with whatever has opened above it.
  'TovuPlusCoreSelectedAnimationScreen',
];

const isRatingFlowOpen = () => isRouteOpen(ROUTE);

/** A checkout stays open below the new order, whose code the customer may have to pay. */
const mustRatingWait = () =>
  QUESTION_ROUTES.includes(getCurrentRouteName()) || isRouteOpen('NativeCheckoutScreen');

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

export const useIsRatingFlowOpen = () => useSyncExternalStore(subscribe, isRatingFlowOpen);

export function useMustRatingWait(): boolean {
  const isDialogShown = useIsDialogShown();
  return useSyncExternalStore(subscribe, mustRatingWait) || isDialogShown;
}

/** Leaves an open flow alone: navigating to it again would drop its `returnRatingTo`. */
export function openRatingFlow(): void {
  if (navigationRef.isReady() && !isRatingFlowOpen()) navigationRef.navigate(ROUTE);
}
