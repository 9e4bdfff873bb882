import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, globSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { generateAll } from '../generate.ts';
import { expoEnvironment } from './expoEnvironment.ts';

const INPUTS = [
  'src/**/*.*',
  'public/*',
  '{app,babel,metro}.config.*',
  'config/*.ts',
  'scripts/{generate,messages}/*.ts',
  'server/schema/*.graphql',
  'package-lock.json',
  'tsconfig.json',
];
const NOT_BUILT = ['**/*.test.*', '**/*.generated.ts', 'src/testing/**'];

/** By content: a change of branch and back needs no new build. */
function fingerprintInputs(): string {
  const settings = Object.keys(process.env).filter((key) => key.startsWith('TOVU_'));
  const hash = createHash('sha256');
  for (const key of settings.sort()) hash.update(`${key}=${process.env[key]}\n`);
  for (const file of globSync(INPUTS, { exclude: NOT_BUILT }).sort()) {
    hash.update(`\n${file}\n`).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** Builds the app into `dist/<platform>`, unless the build there is current. */
export async function buildApp(platform: 'web' | 'android' | 'ios' = 'web'): Promise<void> {
  const output = `dist/${platform}`;
  const stamp = `${output}/.built`;
  // Replaces the last build only when it is complete: a server or a test may be using that.
  const unfinished = `${output}-${process.pid}`;
  const fingerprint = fingerprintInputs();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === fingerprint) return;
  console.log(`Building the app for ${platform}, which takes a minute the first time ...`);
  await generateAll();
  // The journeys run a phone's bundle in Node, which cannot read bytecode.
  const options = platform === 'web' ? [] : ['--no-bytecode', '--no-minify'];
  const { status, stdout, stderr } = spawnSync(
    'expo',
    ['export', '--platform', platform, '--output-dir', unfinished, ...options],
    // Vitest, which builds before the journeys, has set NODE_ENV to "test".
    { encoding: 'utf8', env: { ...expoEnvironment, NODE_ENV: 'production' } },
  );
  if (status !== 0) {
    rmSync(unfinished, { recursive: true, force: true });
    console.error(stdout, stderr);
    throw new Error('The app could not be built; the reason is above.');
  }
  writeFileSync(`${unfinished}/.built`, fingerprint);
  rmSync(output, { recursive: true, force: true });
  renameSync(unfinished, output);
}
