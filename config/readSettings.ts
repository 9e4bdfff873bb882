import { X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { defaultSettings } from '../src/platform/defaultSettings.ts';

const PREFIX = 'TOVU_';
const ENVIRONMENTS = ['DEVELOPMENT', 'BETA', 'PRODUCTION'];
const SERVER_ADDRESSES = ['API_URL', 'HUBCONFIG_URL', 'TOGGLE_PROXY_URL'];

type Settings = Partial<Record<keyof typeof defaultSettings, string>>;

/** Expo would bury a thrown error in a stack trace. */
function stopBuild(reason: string): never {
  process.stderr.write(`${reason}\n`);
  process.exit(1);
}

/** Stops the build, with one line, unless each of these variables has a value. */
export function requireVariables(names: string[]): void {
  const missing = names.filter((name) => !process.env[name]);
  if (missing.length) stopBuild(`This build needs ${missing.join(', ')}.`);
}

/** The number of this upload, which the Android store takes only as a whole number. */
export function readBuildNumber(): string {
  const number = process.env.TOVU_BUILD_NUMBER || '1';
  if (!/^[1-9]\d*$/.test(number)) {
    stopBuild(`TOVU_BUILD_NUMBER is "${number}"; it must be a whole number from 1.`);
  }
  return number;
}

/** The path in this variable. Any file but a certificate stops the build: the app contains it. */
export function readCertificatePath(name: string): string {
  requireVariables([name]);
  const path = process.env[name] ?? '';
  try {
    new X509Certificate(readFileSync(path));
    return path;
  } catch {
    return stopBuild(`${name} is "${path}"; it must be the path of a certificate.`);
  }
}

/**
 * The app's settings from the environment, without their prefix. No other variable passes, and an
 * empty one counts as unset.
 */
export function readSettings(): Settings {
  const settings: Settings = Object.fromEntries(
    Object.keys(defaultSettings)
      .map((name) => [name, process.env[PREFIX + name]])
      .filter(([, value]) => value),
  );
  const { ENV = 'DEVELOPMENT' } = settings;
  if (!ENVIRONMENTS.includes(ENV)) {
    stopBuild(`TOVU_ENV is "${ENV}"; it can be ${ENVIRONMENTS.join(', ')}.`);
  }
  if (ENV !== 'DEVELOPMENT') requireVariables(SERVER_ADDRESSES.map((name) => PREFIX + name));
  return { ENV, ...settings };
}
