import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expoEnvironment } from './build/expoEnvironment.ts';

/** Lines without which a native build fails, by the file that must contain them. */
const REQUIRED_LINES = [{ file: 'ios/Podfile', line: '$RNFirebaseDisableSPM = true' }];

/**
 * Writes both native projects into a temporary folder and fails when an SDK's plugin skipped its
 * work: such a plugin only warns, and the app would ship without the service.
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

const problems = REQUIRED_LINES.filter(({ file, line }) => {
  const path = join(folder, file);
  return !existsSync(path) || !readFileSync(path, 'utf8').includes(line);
}).map(({ file, line }) => `${file} lacks "${line}".`);
if (/skipping|failed|unable to|manually/i.test(output)) {
  problems.push('An integration was skipped; the output above says which.');
}
rmSync(folder, { recursive: true });

for (const problem of problems) console.error(problem);
process.exitCode = status === 0 && !problems.length ? 0 : 1;
