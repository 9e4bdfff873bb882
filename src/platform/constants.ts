import { Dimensions } from 'react-native';
import { appManifest } from './appManifest';
import { buildSettings } from './buildSettings';
import {
  BUILD_NUMBER_NAME,
  OS_NAME,
  OS_VERSION,
  STATUS_BAR_HEIGHT,
  VERSION_NAME,
} from './device/device';

export const APP_VERSION = VERSION_NAME;
export const BUILD_NUMBER = BUILD_NUMBER_NAME;
export const CODEPUSH_VERSION = appManifest.codepushVersion || '';
export const IS_PRODUCTION = buildSettings.ENV === 'PRODUCTION';

export const IS_ANDROID = OS_NAME === 'android';
export const IS_IOS = OS_NAME === 'ios';
export const IS_ANDROID_13_OR_HIGHER = IS_ANDROID && Number(OS_VERSION) >= 33;
export const IS_ANDROID_VERSION_BELOW_13 = IS_ANDROID && Number(OS_VERSION) < 33;

// Read once: these do not update on rotation or resize. `useRestartWhenResized` sees to the latter.
const { width, height } = Dimensions.get('window');
export const WINDOW_WIDTH = width;
export const WINDOW_HEIGHT = height;
export const USABLE_HEIGHT = IS_ANDROID && STATUS_BAR_HEIGHT ? height + STATUS_BAR_HEIGHT : height;

export const MEDIUM_BORDER_RADIUS = 16;
export const ITEM_WIDTH_RECIPE = WINDOW_WIDTH - 100;

/** How long the splash plays, in milliseconds. */
export const SPLASH_DURATION = 4000;
