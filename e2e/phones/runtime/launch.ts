import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';
import { appManifest } from '../../../src/platform/appManifest.ts';
import type { Device } from './Device.ts';

/** The default export of each file in `fakes/`. */
export type Fake = (device: Device) => void;

interface AppRegistry {
  runApplication: (name: string, parameters: object) => void;
}

const ROOT_TAG = 1;

/** Every file of `fakes/`, so that a new SDK needs a new file and no other change. */
const fakes: { default: Fake }[] = await Promise.all(
  globSync(join(import.meta.dirname, '../fakes/**/*.ts'))
    .sort()
    .map((file) => import(file)),
);

/** What the build has compiled in, as JSON in a string literal. */
const COMPILED_SETTINGS = /(?<=JSON\.parse\()"\{\\"ENV(?:\\.|[^"\\])*"/;

const scripts = new Map<string, vm.Script>();

/** The bundle, which takes its settings from `buildSettings`. It is compiled once for all phones. */
function compile(bundle: string): vm.Script {
  const compiled = scripts.get(bundle);
  if (compiled) return compiled;
  const source = readFileSync(bundle, 'utf8');
  if (!COMPILED_SETTINGS.test(source)) throw new Error('The bundle contains no settings');
  const code = source.replace(COMPILED_SETTINGS, 'globalThis.buildSettings');
  const script = new vm.Script(code, { filename: bundle });
  scripts.set(bundle, script);
  return script;
}

/**
 * Runs the release bundle, and mounts the root component as the native app does. `prepare` replaces
 * or adds fakes before.
 */
export async function launch(device: Device, prepare?: Fake): Promise<void> {
  for (const fake of fakes) fake.default(device);
  prepare?.(device);
  const { options, realm } = device;
  const [bundle = ''] = globSync(
    options.bundle ?? `dist/${options.os}/_expo/static/js/${options.os}/*.js`,
  );
  const settings = {
    ENV: 'DEVELOPMENT',
    SERVER_ORIGIN: options.server.url,
    ...options.settings,
  };
  realm.buildSettings = JSON.stringify(settings);
  compile(bundle).runInContext(realm);
  const parameters = { rootTag: ROOT_TAG, initialProps: {}, fabric: true };
  (realm.RN$AppRegistry as AppRegistry).runApplication(appManifest.name, parameters);
}
