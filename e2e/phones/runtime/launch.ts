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
export async function installFakes(device: Device): Promise<void> {
  for (const file of globSync(join(import.meta.dirname, '../fakes/**/*.ts')).sort()) {
    const { default: install } = (await import(file)) as { default: Fake };
    install(device);
  }
}

/** Runs the release bundle, and mounts the root component as the native app does. */
export function launch({ options, realm }: Device): void {
  const [bundle = ''] = globSync(`dist/${options.os}/_expo/static/js/${options.os}/*.js`);
  vm.runInContext(readFileSync(bundle, 'utf8'), realm, { filename: bundle });
  const parameters = { rootTag: ROOT_TAG, initialProps: {}, fabric: true };
  (realm.RN$AppRegistry as AppRegistry).runApplication(appManifest.name, parameters);
}
