import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Makes the root component known to the platform, which draws it. */
export function registerApp(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
}
