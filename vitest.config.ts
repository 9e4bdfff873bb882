import { defineConfig } from 'vitest/config';
import { messages } from './scripts/testing/messages.ts';
import { resolve } from './scripts/testing/resolve.ts';
import { WAIT_MS } from './scripts/testing/waiting.ts';
import { developmentSettings } from './src/platform/defaultSettings.ts';

const TIME_ZONE = 'America/Sao_Paulo';

/** The sign-in token is sent over https only. */
const UNITS_ORIGIN = 'https://localhost:3000';

/** The development settings, in an environment whose logger is silent. */
const unitsSettings = { ...developmentSettings(UNITS_ORIGIN), ENV: 'TEST' };

export default defineConfig({
  logLevel: 'error',
  resolve,
  plugins: [messages],
  define: { __DEV__: 'true' },
  test: {
    env: { TZ: TIME_ZONE, EXPO_OS: 'web' },
    restoreMocks: true,
    silent: 'passed-only',
    // A file's first hook or test also loads modules, which is slow on a busy machine.
    hookTimeout: 60_000,
    // Node cannot run these packages untransformed.
    server: {
      deps: { inline: [/react-native/, /expo/, /@react-navigation/] },
    },
    projects: [
      {
        extends: true,
        test: {
          name: 'units',
          include: ['{src,server,scripts}/**/*.test.{ts,tsx}'],
          environment: 'happy-dom',
          env: { EXPO_PUBLIC_BUILD_SETTINGS: JSON.stringify(unitsSettings) },
          testTimeout: 60_000,
          expect: { poll: { timeout: WAIT_MS } },
          // Reduced motion ends animations at once, so none outlives its test.
          environmentOptions: {
            happyDOM: {
              url: UNITS_ORIGIN,
              settings: {
                device: { prefersReducedMotion: 'reduce' },
                // An iframe gets a window and loads nothing; without this each one prints an error.
                enableIframePageLoading: true,
                navigation: { disableChildFrameNavigation: true },
              },
            },
          },
          setupFiles: ['scripts/testing/phone.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          globalSetup: 'scripts/testing/prepareJourneys.ts',
          include: ['e2e/**/*.test.ts'],
          exclude: ['e2e/phones/**'],
          environment: 'node',
          // Generous, for a loaded CI machine.
          testTimeout: 180_000,
          expect: { poll: { timeout: 60_000 } },
        },
      },
      ...(['android', 'ios'] as const).map((os) => ({
        test: {
          name: os,
          globalSetup: 'scripts/testing/prepareJourneys.ts',
          include: ['e2e/phones/**/*.test.ts'],
          setupFiles: 'e2e/phones/setup.ts',
          // Each process compiles the bundle once.
          isolate: false,
          provide: { os },
          env: { TZ: TIME_ZONE },
          // Only for a journey that hangs: what it waits for has simulated time.
          testTimeout: 600_000,
        },
      })),
    ],
  },
});
