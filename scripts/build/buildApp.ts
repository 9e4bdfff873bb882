import { spawnSync } from 'node:child_process';
import { existsSync, globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { generateAll } from '../generate.ts';
import { expoEnvironment } from './expoEnvironment.ts';

const OUTPUT = 'dist/web';
const STAMP = `${OUTPUT}/.built`;

function fingerprintInputs(): string {
  const inputs = [
    'src/**/*.*',
    'public/*',
    '*.config.{ts,cjs}',
    'scripts/messages/*.ts',
    'package-lock.json',
  ];
  const files = globSync(inputs, { exclude: ['**/*.test.*', '**/*.generated.ts'] });
  const settings = Object.entries(process.env).filter(([key]) => key.startsWith('TOVU_'));
  return JSON.stringify([
    files.length,
    Math.max(...files.map((file) => statSync(file).mtimeMs)),
    settings,
  ]);
}

/** Builds the browser app unless nothing has changed since the last build. */
export async function buildApp(): Promise<void> {
  const fingerprint = fingerprintInputs();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === fingerprint) return;
  console.log('Building the app, which takes a minute the first time ...');
  await generateAll();
  const { status, stdout, stderr } = spawnSync(
    'expo',
    ['export', '--platform', 'web', '--output-dir', OUTPUT],
    {
      encoding: 'utf8',
      env: expoEnvironment,
    },
  );
  if (status !== 0) {
    console.error(stdout, stderr);
    throw new Error('The app could not be built; the reason is above.');
  }
  writeFileSync(STAMP, fingerprint);
}
