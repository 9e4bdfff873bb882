export type HapticKind = 'selection' | 'impactLight' | 'impactHeavy';

export interface HapticOptions {
  /** Uses a plain vibration where the device has no haptic engine. */
  enableVibrateFallback: boolean;
  /** Vibrates even if touch vibration is turned off in Android's settings. */
  ignoreAndroidSystemSettings: boolean;
}
