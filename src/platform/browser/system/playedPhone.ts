/** The browser plays an iPhone with `?os=ios`, and an Android phone otherwise. */
export const PLAYED_OS =
  new URLSearchParams(globalThis.location?.search).get('os') === 'ios' ? 'ios' : 'android';

const INSETS = { android: { top: 40, bottom: 24 }, ios: { top: 54, bottom: 34 } };

const isOnRealPhone = window === window.top && matchMedia('(pointer: coarse)').matches;

/** Undefined in the browser of a real phone, which has real bars and reports their insets itself. */
export const PLAYED_INSETS = isOnRealPhone ? undefined : INSETS[PLAYED_OS];
