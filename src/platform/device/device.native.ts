import * as Application from 'expo-application';
import { Platform, StatusBar } from 'react-native';

export const OS_NAME: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';
/** The Android API level or the iOS version, as the phone reports it. */
export const OS_VERSION: string | number = Platform.Version;
export const VERSION_NAME: string = Application.nativeApplicationVersion ?? '';
export const BUILD_NUMBER_NAME: string = Application.nativeBuildVersion ?? '';
export const STATUS_BAR_HEIGHT: number | undefined = StatusBar.currentHeight ?? undefined;
