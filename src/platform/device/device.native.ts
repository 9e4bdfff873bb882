import * as Application from 'expo-application';
import { Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Whether a browser runs the app, whichever phone it plays. */
export const IS_BROWSER: boolean = false;
export const OS_NAME: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';
/** The Android API level or the iOS version, as the phone reports it. */
export const OS_VERSION: string | number = Platform.Version;
export const VERSION_NAME: string = Application.nativeApplicationVersion ?? '';
export const BUILD_NUMBER_NAME: string = Application.nativeBuildVersion ?? '';
export const STATUS_BAR_HEIGHT: number | undefined = StatusBar.currentHeight ?? undefined;
/** The height of Android's navigation bar, behind which the app is drawn; 0 on an iPhone. */
export const NAVIGATION_BAR_HEIGHT: number =
  OS_NAME === 'android' ? (initialWindowMetrics?.insets.bottom ?? 0) : 0;
