import type {
  NativeStackNavigationOptions,
  NativeStackScreenProps,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RootStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import {
  createInitialParamsFromScreenOptions,
  modalOptions,
  transparentModalOptions,
} from '@/navigation/screenOptions';

type Name = keyof RootStackParamList;
type ScreenOf<Route extends Name> = ComponentType<
  NativeStackScreenProps<RootStackParamList, Route>
>;

export interface RouteEntry {
  name: string;
  component: ComponentType;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: { params?: object } }) => NativeStackNavigationOptions);
  initialParams?: object;
  listeners?: typeof screenListeners;
}

export const page = <Route extends Name>(
  name: Route,
  component: ScreenOf<Route>,
  options?: NativeStackNavigationOptions,
): RouteEntry => ({ name, component: component as ComponentType, options });

export const sheet = <Route extends Name>(name: Route, component: ScreenOf<Route>): RouteEntry => ({
  ...page(name, component, modalOptions),
  initialParams: createInitialParamsFromScreenOptions(modalOptions),
});

export const swipedSheet = <Route extends Name>(
  name: Route,
  component: ScreenOf<Route>,
): RouteEntry => ({
  ...sheet(name, component),
  options: { ...modalOptions, gestureEnabled: true },
});

/** What opens over these leaves the dimming to them, on an iPhone too. */
export const innerSheet = <Route extends Name>(
  name: Route,
  component: ScreenOf<Route>,
): RouteEntry => ({
  ...sheet(name, component),
  initialParams: createInitialParamsFromScreenOptions(transparentModalOptions),
});

/** Counts as the previous screen when the customer has left it. */
export const remembered = (route: RouteEntry): RouteEntry => ({
  ...route,
  listeners: screenListeners,
});
