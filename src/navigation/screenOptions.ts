import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { IS_ANDROID } from '@/platform/constants';

export const defaultScreenOptions = {
  headerShown: false,
} satisfies NativeStackNavigationOptions;

export const fullScreenModalOptions = {
  presentation: 'modal',
  gestureEnabled: false,
} satisfies NativeStackNavigationOptions;

export const transparentModalOptions = {
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  gestureDirection: 'vertical',
  gestureEnabled: false,
} satisfies NativeStackNavigationOptions;

/** How sheets and dialogs are shown: over the screen below on Android, as a page on an iPhone. */
export const modalOptions = IS_ANDROID ? transparentModalOptions : fullScreenModalOptions;

/**
 * Copies `presentation` into the route params, where a sheet reads whether to dim the screen below.
 */
export function createInitialParamsFromScreenOptions(options?: NativeStackNavigationOptions) {
  return { presentation: options?.presentation };
}
