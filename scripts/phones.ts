import { spawnSync } from 'node:child_process';
import { generateAll } from './generate.ts';

/** Both phone bundles, compiled to the bytecode that the phones run. */
await generateAll();
const { status } = spawnSync(
  'expo',
  ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'dist/phones'],
  {
    stdio: 'inherit',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  },
);
process.exitCode = status ?? 1;
