/** Keeps the toolkit's commands from asking questions, and off the network. */
export const expoEnvironment = {
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};
