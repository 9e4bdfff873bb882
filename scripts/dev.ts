import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { expoEnvironment } from './build/expoEnvironment.ts';
import { generateAll } from './generate.ts';

/** Starts Metro with fast refresh, and a server that restarts when its code changes. */
const BUNDLER_PORT = '8081';

await generateAll();
const children = [
  spawn('expo', ['start', '--localhost', '--port', BUNDLER_PORT], {
    stdio: 'inherit',
    // Metro does not watch files when CI is set.
    env: { ...expoEnvironment, CI: undefined, EXPO_NO_TYPESCRIPT_SETUP: '1' },
  }),
  spawn('node', ['--watch-path=server', '--watch-preserve-output', 'scripts/start.ts'], {
    stdio: 'inherit',
    env: { ...process.env, BUNDLER_URL: `http://127.0.0.1:${BUNDLER_PORT}` },
  }),
];

let debounceTimer: NodeJS.Timeout | undefined;
for (const folder of ['src', 'server/schema']) {
  watch(folder, { recursive: true }, (_event, file) => {
    if (!file || !/\.(graphqls?|json|svg)$/.test(file)) return;
    clearTimeout(debounceTimer);
    debounceTimer = setTimeout(() => {
      generateAll().catch((error: Error) => console.error(error.message));
    }, 100);
  });
}

// Ctrl-C reaches the child processes too; SIGHUP and SIGTERM reach only this one.
for (const signal of ['SIGHUP', 'SIGTERM']) process.on(signal, () => process.exit());
process.on('exit', () => children.forEach((child) => child.kill()));
for (const child of children) child.on('exit', (code) => process.exit(code ?? 0));
