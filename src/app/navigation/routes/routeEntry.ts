import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { screenListeners } from '@/navigation/screenListeners';
import {
  createInitialParamsFromScreenOptions,
  modalOptions,
  transparentModalOptions,
} from '@/navigation/screenOptions';

/**
 * Any component without required props. A type that named what it returns would make the types of
 * the routes depend on the screens, whose code depends on these types.
 */
type Component = () => void;

/** Names the component only once it is shown, since Metro loads a screen's modules at its first mention. */
type GetComponent = () => Component;

export interface RouteEntry {
  getComponent: () => ComponentType;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: { params?: object } }) => NativeStackNavigationOptions);
  initialParams?: object;
  listeners?: typeof screenListeners;
}

export const page = (
  getComponent: GetComponent,
  options?: NativeStackNavigationOptions,
): RouteEntry => ({ getComponent: getComponent as RouteEntry['getComponent'], options });

export const sheet = (getComponent: GetComponent): RouteEntry => ({
  ...page(getComponent, modalOptions),
  initialParams: createInitialParamsFromScreenOptions(modalOptions),
});

export const swipedSheet = (getComponent: GetComponent): RouteEntry => ({
  ...sheet(getComponent),
  options: { ...modalOptions, gestureEnabled: true },
});

/** What opens over these leaves the dimming to them, on an iPhone too. */
export const innerSheet = (getComponent: GetComponent): RouteEntry => ({
  ...sheet(getComponent),
  initialParams: createInitialParamsFromScreenOptions(transparentModalOptions),
});

/** Counts as the previous screen when the customer has left it. */
export const remembered = (route: RouteEntry): RouteEntry => ({
  ...route,
  listeners: screenListeners,
});
