import { expect, test, vi } from 'vitest';
import { fetchInTime } from './fetchInTime';

const never = ({ signal }: RequestInit) =>
  new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });

test.each([
  ['the response', never],
  ['its body', async (init: RequestInit) => ({ text: () => never(init) })],
])('a request fails after 15 seconds without %s', async (_, respond) => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', (_url: string, init: RequestInit) => respond(init));
  const onFailure = vi.fn<(error: unknown) => void>();
  void fetchInTime('/sign-in', {}, (response) => response.text()).catch(onFailure);
  await vi.advanceTimersByTimeAsync(14_000);
  expect(onFailure).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(onFailure).toHaveBeenCalledOnce();
});
