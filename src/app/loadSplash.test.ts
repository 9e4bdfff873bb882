import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import builtIn from '@/assets/animations/splash.json';
import { buildSettings } from '@/platform/buildSettings';
import { loadSplash } from './loadSplash';

const remote = { ...builtIn, nm: 'spring' };
const respondWith =
  (body: unknown, status = 200) =>
  async () =>
    new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });

/** Sends its headers at once but never its body. */
const stuck = async (_url: string, { signal }: RequestInit) =>
  new Response(
    new ReadableStream({
      start: (body) => signal?.addEventListener('abort', () => body.error(signal.reason)),
    }),
  );

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  buildSettings.SPLASH_URL = '';
});

test('the remote splash is used when it loads', async () => {
  buildSettings.SPLASH_URL = 'https://splash.test';
  vi.stubGlobal('fetch', respondWith(remote));
  expect(await loadSplash()).toEqual(remote);
});

test.each([
  ['no address', '', respondWith(remote), 0],
  ['a missing file', 'https://splash.test', respondWith(remote, 404), 0],
  ['a page in its place', 'https://splash.test', respondWith('<!doctype html>'), 0],
  [
    'a file without layers',
    'https://splash.test',
    respondWith({ ...remote, layers: undefined }),
    0,
  ],
  ['an animation without an end', 'https://splash.test', respondWith({ ...remote, op: 0 }), 0],
  ['a response that never ends', 'https://splash.test', stuck, 3000],
])('with %s the built-in splash is used', async (_case, url, fetch, waitMs) => {
  buildSettings.SPLASH_URL = url;
  vi.stubGlobal('fetch', fetch);
  const splash = loadSplash();
  await vi.advanceTimersByTimeAsync(waitMs);
  expect(await splash).toBe(builtIn);
});
