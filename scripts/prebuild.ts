import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expoEnvironment } from './build/expoEnvironment.ts';

/**
 * Writes both native projects into a temporary folder and fails when an SDK's plugin could not do
 * its part: such a plugin only warns, and the phone would miss the service.
 */
const folder = mkdtempSync(join(tmpdir(), 'tovu-native-'));
for (const part of ['package.json', 'app.config.ts', 'tsconfig.json', 'config', 'src']) {
  cpSync(part, join(folder, part), { recursive: true });
}
symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));

const { status, stdout, stderr } = spawnSync('expo', ['prebuild', '--no-install'], {
  cwd: folder,
  encoding: 'utf8',
  env: expoEnvironment,
});
const output = stdout + stderr;
console.log(output);
rmSync(folder, { recursive: true });

const skipped = /skipping|failed|unable to|manually/i.test(output);
if (skipped) console.error('An integration was skipped; the line above says which.');
process.exitCode = status || (skipped ? 1 : 0);
