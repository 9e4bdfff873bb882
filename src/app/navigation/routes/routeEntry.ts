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

export interface RouteEntry {
  component: ComponentType;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: { params?: object } }) => NativeStackNavigationOptions);
  initialParams?: object;
  listeners?: typeof screenListeners;
}

export const page = (component: Component, options?: NativeStackNavigationOptions): RouteEntry => ({
  component: component as ComponentType,
  options,
});

export const sheet = (component: Component): RouteEntry => ({
  ...page(component, modalOptions),
  initialParams: createInitialParamsFromScreenOptions(modalOptions),
});

export const swipedSheet = (component: Component): RouteEntry => ({
  ...sheet(component),
  options: { ...modalOptions, gestureEnabled: true },
});

/** What opens over these leaves the dimming to them, on an iPhone too. */
export const innerSheet = (component: Component): RouteEntry => ({
  ...sheet(component),
  initialParams: createInitialParamsFromScreenOptions(transparentModalOptions),
});

/** Counts as the previous screen when the customer has left it. */
export const remembered = (route: RouteEntry): RouteEntry => ({
  ...route,
  listeners: screenListeners,
});
