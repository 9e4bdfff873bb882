/**
 * Makes Expo's CLI non-interactive and offline, and its builds development builds by default. The
 * settings of a release, in `.env.production.local`, stay out of them.
 */
export const expoEnvironment = {
  TOVU_ENV: 'DEVELOPMENT',
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_DOTENV: '1',
};
