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

/** Installs every file of `fakes/`, so that a new SDK needs a new file and no other change. */
async function installFakes(device: Device): Promise<void> {
  for (const file of globSync(join(import.meta.dirname, '../fakes/**/*.ts')).sort()) {
    const { default: install } = (await import(file)) as { default: Fake };
    install(device);
  }
}

/** What the build has compiled in, as JSON in a string literal. */
const COMPILED_SETTINGS = /(?<=JSON\.parse\()"\{\\"ENV(?:\\.|[^"\\])*"/;

/** The bundle as if it had been built with other settings. */
function withSettings(bundle: string, settings: object): string {
  if (!COMPILED_SETTINGS.test(bundle)) throw new Error('The bundle contains no settings');
  return bundle.replace(COMPILED_SETTINGS, () => JSON.stringify(JSON.stringify(settings)));
}

/**
 * Runs the release bundle, and mounts the root component as the native app does. `prepare` replaces
 * or adds fakes before.
 */
export async function launch(device: Device, prepare?: Fake): Promise<void> {
  await installFakes(device);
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
  const script = withSettings(readFileSync(bundle, 'utf8'), settings);
  vm.runInContext(script, realm, { filename: bundle });
  const parameters = { rootTag: ROOT_TAG, initialProps: {}, fabric: true };
  (realm.RN$AppRegistry as AppRegistry).runApplication(appManifest.name, parameters);
}
