import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { expoEnvironment } from './build/expoEnvironment.ts';
import { generateAll } from './generate.ts';

/** Starts Metro with fast refresh, and a server that restarts when its code changes. */
const BUNDLER_PORT = '8081';
const BUNDLER_URL = `http://127.0.0.1:${BUNDLER_PORT}`;

/** Starts a process that ends with this one, and ends it. */
function run(command: string, options: string[], env: NodeJS.ProcessEnv): void {
  const child = spawn(command, options, { stdio: 'inherit', env });
  child.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => child.kill());
}

// Ctrl-C reaches the child processes too; SIGHUP and SIGTERM reach only this one.
for (const signal of ['SIGHUP', 'SIGTERM']) process.on(signal, () => process.exit());

await generateAll();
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

run('expo', ['start', '--localhost', '--port', BUNDLER_PORT], {
  ...expoEnvironment,
  // Metro does not watch files when it is set.
  CI: undefined,
  EXPO_NO_TYPESCRIPT_SETUP: '1',
});
// The server says that the page is open, so the app has to be there.
while (!(await fetch(`${BUNDLER_URL}/status`).catch(() => undefined))) await sleep(200);
run('node', ['--watch-path=server', '--watch-preserve-output', 'scripts/start.ts'], {
  ...process.env,
  BUNDLER_URL,
});
