import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry, type RootTag } from 'react-native';
import { isDesktopWindow, showInPhoneFrame } from './browser/phoneFrame';
import { showSystemBars } from './browser/system/systemBars';
import { suppressClickAfterDrag } from './scrolling/clickAfterDrag';

/** Makes the root component known to the platform, which draws it; a browser has to be told to. */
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
