import { createNavigationContainerRef } from '@react-navigation/native';

/** The navigation as code outside the screens sees it; not ready until its container is mounted. */
export const navigationRef = createNavigationContainerRef();

interface PreviousRoute {
  previousRouteName?: string;
  previousRouteParams?: object;
  isPreviousRouteClosed?: boolean;
}

/** The memo lives and dies with the container, on whose navigation object it is kept. */
const memo = () => navigationRef.current as PreviousRoute | null;

/** Remembers the screen that the customer has left, be it for another one or by going back. */
export function setPreviousRoute(name: string, params: object = {}, isClosed = false): void {
  const current = memo();
  if (!current) return;
  current.previousRouteName = name;
  current.previousRouteParams = params;
  current.isPreviousRouteClosed = isClosed;
}

export const isCurrentRouteNameAvailable = (): boolean => navigationRef.current !== null;
export const getPreviousRouteName = (): string => memo()?.previousRouteName ?? '';
export const getPreviousRouteParams = (): object | undefined => memo()?.previousRouteParams;
export const isPreviousRouteClosed = (): boolean => memo()?.isPreviousRouteClosed ?? false;

/** The screen shown now; a route that holds a navigator may name the screen in its parameters. */
export function getCurrentRouteName(): string {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const params: { screen?: string } | undefined = route?.params;
  return params?.screen ?? route?.name ?? 'Other';
}
