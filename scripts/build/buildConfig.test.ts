// @vitest-environment node
import { spawnSync } from 'node:child_process';
import { expect, it } from 'vitest';

const PRODUCTION = {
  TOVU_ENV: 'PRODUCTION',
  TOVU_API_URL: 'https://api.example',
  TOVU_HUBCONFIG_URL: 'https://hubs.example',
  TOVU_TOGGLE_PROXY_URL: 'https://toggles.example',
};

/** Evaluates both configurations of a build, and prints what the phones get to know of them. */
const PRINT_PUBLIC_VALUES = `
  const { getConfig } = require('expo/config');
  require('./metro.config.cjs');
  const { exp } = getConfig('.', { isPublicConfig: true });
  console.log(JSON.stringify([exp, process.env.EXPO_PUBLIC_BUILD_SETTINGS]));`;

function configure(variables: Record<string, string>) {
  const env = { ...process.env, NODE_NO_WARNINGS: '1', ...variables };
  return spawnSync(process.execPath, ['--eval', PRINT_PUBLIC_VALUES], { encoding: 'utf8', env });
}

it('lets only the settings that the app knows into a build', () => {
  const { stdout } = configure({
    ...PRODUCTION,
    TOVU_MERCHANT_NAME: 'Corner Shop',
    TOVU_KEYSTORE_PASSWORD: 'hunter2',
  });
  expect(stdout).toContain('Corner Shop');
  expect(stdout).not.toContain('hunter2');
});

it('takes an empty variable for an unset one', () => {
  const empty = {
    TOVU_APP_SCHEME: '',
    TOVU_BUILD_NUMBER: '',
    GOOGLE_MAPS_KEY_ANDROID: '',
    GOOGLE_SERVICES_IOS: '',
  };
  const { stdout, status } = configure({ ...PRODUCTION, ...empty });
  expect(status).toBe(0);
  expect(stdout).toBe(configure(PRODUCTION).stdout);
});

it.each([
  [{ TOVU_HUBCONFIG_URL: '' }, 'This build needs TOVU_HUBCONFIG_URL.'],
  [{ TOVU_UPDATES_URL: 'https://updates.example' }, 'This build needs TOVU_UPDATES_CERTIFICATE.'],
  [
    { TOVU_UPDATES_URL: 'https://updates.example', TOVU_UPDATES_CERTIFICATE: 'package.json' },
    'TOVU_UPDATES_CERTIFICATE is "package.json"; it must be the path of a certificate.',
  ],
  [{ TOVU_BUILD_NUMBER: '1.2' }, 'TOVU_BUILD_NUMBER is "1.2"; it must be a whole number from 1.'],
  [
    { TOVU_ENV: 'production' },
    'TOVU_ENV is "production"; it can be DEVELOPMENT, BETA, PRODUCTION.',
  ],
])('stops a build with %j, in one line', (variables, reason) => {
  expect(configure({ ...PRODUCTION, ...variables })).toMatchObject({
    status: 1,
    stderr: `${reason}\n`,
  });
});
