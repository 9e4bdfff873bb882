import { spawnSync } from 'node:child_process';
import { expoEnvironment } from './build/expoEnvironment.ts';
import { generateAll } from './generate.ts';

/** Both phone bundles, compiled to the bytecode that the phones run. */
await generateAll();
const { status } = spawnSync(
  'expo',
  ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'dist/phones'],
  {
    stdio: 'inherit',
    env: expoEnvironment,
  },
);
process.exitCode = status ?? 1;
