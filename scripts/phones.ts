import { spawnSync } from 'node:child_process';
import { expoEnvironment } from './build/expoEnvironment.ts';

// `npm run phones` runs the journeys of e2e/phones on both release bundles, then compiles both to
// bytecode. `npm run phones -- android [file]` runs one platform's journeys and compiles nothing.

const PLATFORMS = ['android', 'ios'];

function run(command: string, ...args: string[]): void {
  const { status } = spawnSync(command, args, { stdio: 'inherit', env: expoEnvironment });
  if (status !== 0) process.exit(status ?? 1);
}

const [onlyPlatform, ...filters] = process.argv.slice(2);
if (onlyPlatform && !PLATFORMS.includes(onlyPlatform)) {
  console.error('Usage: npm run phones [-- android|ios [file]]');
  process.exit(1);
}
const platforms = onlyPlatform ? [onlyPlatform] : PLATFORMS;

run('vitest', 'run', ...platforms.map((os) => `--project=${os}`), ...filters);
if (!onlyPlatform) {
  const args = PLATFORMS.flatMap((os) => ['--platform', os]);
  run('expo', 'export', ...args, '--output-dir', 'dist/bytecode');
}
