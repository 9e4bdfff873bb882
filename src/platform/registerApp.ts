import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry, type RootTag } from 'react-native';
import { isDesktopWindow, showInPhoneFrame } from './browser/phoneFrame';
import { showSystemBars } from './browser/system/systemBars';
import { suppressClickAfterDrag } from './scrolling/clickAfterDrag';

/** Registers the root component and, unlike on a phone, also has to start it. */
export function registerApp(name: string, component: ComponentType): void {
  if (isDesktopWindow()) {
    showInPhoneFrame();
    return;
  }
  showSystemBars();
  suppressClickAfterDrag();
  AppRegistry.registerComponent(name, () => component);
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication(name, { rootTag, initialProps: {} });
}
