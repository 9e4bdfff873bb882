import type { defaultSettings } from './defaultSettings';

export type BuildSettings = typeof defaultSettings;

/** The settings that were given to the build; `metro.config.cjs` sets the variable. */
export const givenSettings: Partial<BuildSettings> = JSON.parse(
  process.env.EXPO_PUBLIC_BUILD_SETTINGS ?? '{}',
);
