import { createNavigationContainerRef } from '@react-navigation/native';

/** Navigation for code outside components; not ready until the container has mounted. */
export const navigationRef = createNavigationContainerRef();

interface PreviousRoute {
  previousRouteName?: string;
  previousRouteParams?: object;
  isPreviousRouteClosed?: boolean;
}

/** Stored on the container's navigation object, so that it resets when the container unmounts. */
const getPreviousRouteStore = () => navigationRef.current as PreviousRoute | null;

/** Records the screen that the customer left; `isClosed` if they left it by going back. */
export function setPreviousRoute(name: string, params: object = {}, isClosed = false): void {
  const current = getPreviousRouteStore();
  if (!current) return;
  current.previousRouteName = name;
  current.previousRouteParams = params;
  current.isPreviousRouteClosed = isClosed;
}

export const isCurrentRouteNameAvailable = (): boolean => navigationRef.current !== null;
export const getPreviousRouteName = (): string => getPreviousRouteStore()?.previousRouteName ?? '';
export const getPreviousRouteParams = (): object | undefined =>
  getPreviousRouteStore()?.previousRouteParams;
export const isPreviousRouteClosed = (): boolean =>
  getPreviousRouteStore()?.isPreviousRouteClosed ?? false;

/** The focused screen's name; a route that holds a navigator may have it in `params.screen`. */
export function getCurrentRouteName(): string {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const params: { screen?: string } | undefined = route?.params;
  return params?.screen ?? route?.name ?? 'Other';
}

/** Whether the root stack has the route, in front or covered. */
export const isRouteOpen = (route: string): boolean =>
  navigationRef.isReady() &&
  Boolean(navigationRef.getRootState()?.routes.some(({ name }) => name === route));

const onReady = (listener: () => void) => navigationRef.addListener('ready', listener);

/**
 * Runs `task` at once, except while the first screen mounts: its effects run before its route has a
 * name for `getCurrentRouteName`.
 */
export function runWithRouteName(task: () => void): void {
  if (!isCurrentRouteNameAvailable() || navigationRef.isReady()) return task();
  const stop = onReady(() => {
    stop();
    task();
  });
}

/** Resolves once the navigation container has mounted its first screen. */
export function whenNavigationIsReady(): Promise<void> {
  return new Promise((resolve) => {
    if (navigationRef.isReady()) resolve();
    else onReady(resolve);
  });
}
