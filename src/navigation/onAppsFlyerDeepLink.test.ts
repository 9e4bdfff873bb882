import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { subscribeToLinks } from '@/platform/navigation/links';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { onAppsFlyerDeepLink } from './onAppsFlyerDeepLink';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const data = { deep_link_value: 'widgets/42' };

test.each([
  [{ deepLinkStatus: 'FOUND', isDeferred: true, data }, ['tovu://widgets/42']],
  [{ deepLinkStatus: 'FOUND', isDeferred: false, data }, []],
  [{ deepLinkStatus: 'FOUND', isDeferred: true, data: {} }, []],
  [{ deepLinkStatus: 'NOT_FOUND', isDeferred: true, data }, []],
])('%j opens %j once the splash is over', async (result, opened) => {
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const heard: string[] = [];
  const stop = subscribeToLinks((link) => heard.push(link));
  onAppsFlyerDeepLink(result);
  await vi.advanceTimersByTimeAsync(3999);
  expect(heard).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(heard).toEqual(opened);
  stop();
});

test('a deferred link waits for a splash that lasts longer', async () => {
  const addListener = vi.spyOn(navigationRef, 'addListener');
  const heard: string[] = [];
  const stop = subscribeToLinks((link) => heard.push(link));
  onAppsFlyerDeepLink({ deepLinkStatus: 'FOUND', isDeferred: true, data });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(heard).toEqual([]);

  for (const [, onReady] of addListener.mock.calls) onReady({ type: 'ready' } as never);
  await vi.advanceTimersByTimeAsync(0);
  expect(heard).toEqual(['tovu://widgets/42']);
  stop();
});
