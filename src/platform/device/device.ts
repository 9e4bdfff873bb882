import { version } from '../../../package.json';

/** The browser plays a phone: an iPhone with `?os=ios`, an Android phone otherwise. */
const played =
  new URLSearchParams(globalThis.location?.search).get('os') === 'ios' ? 'ios' : 'android';

export const OS_NAME: 'android' | 'ios' = played;
/** The Android API level or the iOS version, as the phone reports it. */
export const OS_VERSION: string | number = played === 'ios' ? '18.0' : 35;
export const VERSION_NAME: string = version;
export const BUILD_NUMBER_NAME = '1';
export const STATUS_BAR_HEIGHT: number | undefined = 0;
