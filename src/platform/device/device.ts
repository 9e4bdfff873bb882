import { version } from '../../../package.json';
import { PLAYED_INSETS, PLAYED_OS } from '../browser/system/playedPhone';

/** Whether a browser runs the app, whichever phone it plays. */
export const IS_BROWSER: boolean = true;
export const OS_NAME: 'android' | 'ios' = PLAYED_OS;
/** The Android API level or the iOS version, as the phone reports it. */
export const OS_VERSION: string | number = PLAYED_OS === 'ios' ? '18.0' : 35;
export const VERSION_NAME: string = version;
export const BUILD_NUMBER_NAME = '1';
/** Only Android reports it. */
export const STATUS_BAR_HEIGHT: number | undefined =
  PLAYED_OS === 'android' ? PLAYED_INSETS?.top : undefined;
/** The height of Android's navigation bar, behind which the app is drawn; 0 on an iPhone. */
export const NAVIGATION_BAR_HEIGHT: number =
  PLAYED_OS === 'android' ? (PLAYED_INSETS?.bottom ?? 0) : 0;
