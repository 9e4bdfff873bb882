import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import builtIn from '@/assets/animations/splash.json';
import { buildSettings } from '@/platform/buildSettings';
import { loadSplash } from './loadSplash';

const remote = { ...builtIn, nm: 'spring' };
const answer =
  (body: unknown, status = 200) =>
  async () =>
    new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });

/** Gives its headers at once and its body never, like a phone in a lift. */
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

test('the splash of the season comes from the server', async () => {
  buildSettings.SPLASH_URL = 'https://splash.test';
  vi.stubGlobal('fetch', answer(remote));
  expect(await loadSplash()).toEqual(remote);
});

test.each([
  ['no address', '', answer(remote), 0],
  ['a missing file', 'https://splash.test', answer(remote, 404), 0],
  ['a page in its place', 'https://splash.test', answer('<!doctype html>'), 0],
  ['a file without layers', 'https://splash.test', answer({ ...remote, layers: undefined }), 0],
  ['an animation without an end', 'https://splash.test', answer({ ...remote, op: 0 }), 0],
  ['an answer that never ends', 'https://splash.test', stuck, 3000],
])('with %s the app plays its own', async (_case, url, fetch, patience) => {
  buildSettings.SPLASH_URL = url;
  vi.stubGlobal('fetch', fetch);
  const splash = loadSplash();
  await vi.advanceTimersByTimeAsync(patience);
  expect(await splash).toBe(builtIn);
});
