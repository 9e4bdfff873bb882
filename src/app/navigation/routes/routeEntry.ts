import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RootStackParamList } from '@/navigation/routes';
import { screenListeners } from '@/navigation/screenListeners';
import {
  createInitialParamsFromScreenOptions,
  modalOptions,
  transparentModalOptions,
} from '@/navigation/screenOptions';

type Name = keyof RootStackParamList;

export interface RouteEntry {
  name: string;
  component: ComponentType;
  options?:
    | NativeStackNavigationOptions
    | ((props: { route: { params?: object } }) => NativeStackNavigationOptions);
  initialParams?: object;
  listeners?: typeof screenListeners;
}

export const page = (
  name: Name,
  component: ComponentType,
  options?: NativeStackNavigationOptions,
): RouteEntry => ({ name, component, options });

export const sheet = (name: Name, component: ComponentType): RouteEntry => ({
  ...page(name, component, modalOptions),
  initialParams: createInitialParamsFromScreenOptions(modalOptions),
});

export const swipedSheet = (name: Name, component: ComponentType): RouteEntry => ({
  ...sheet(name, component),
  options: { ...modalOptions, gestureEnabled: true },
});

/** What opens over these leaves the dimming to them, on an iPhone too. */
export const innerSheet = (name: Name, component: ComponentType): RouteEntry => ({
  ...sheet(name, component),
  initialParams: createInitialParamsFromScreenOptions(transparentModalOptions),
});

/** Counts as the previous screen when the customer has left it. */
export const remembered = (route: RouteEntry): RouteEntry => ({
  ...route,
  listeners: screenListeners,
});
