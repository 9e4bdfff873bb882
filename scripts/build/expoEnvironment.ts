/** Makes Expo's CLI non-interactive and offline. */
export const expoEnvironment = {
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};
