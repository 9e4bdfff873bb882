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

/** A sheet tells by its parameters how it is presented: whoever covers it dims the screen or not. */
export function createInitialParamsFromScreenOptions(options?: NativeStackNavigationOptions) {
  return { presentation: options?.presentation };
}
