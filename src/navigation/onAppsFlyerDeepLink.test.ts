import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { subscribeToLinks } from '@/platform/navigation/links';
import { onAppsFlyerDeepLink } from './onAppsFlyerDeepLink';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const data = { deep_link_value: 'widgets/42' };

test.each([
  [{ deepLinkStatus: 'FOUND', isDeferred: true, data }, ['tovu://widgets/42']],
  [{ deepLinkStatus: 'FOUND', isDeferred: false, data }, []],
  [{ deepLinkStatus: 'FOUND', isDeferred: true, data: {} }, []],
  [{ deepLinkStatus: 'NOT_FOUND', isDeferred: true, data }, []],
])('%j opens %j once the splash is over', async (result, opened) => {
  const heard: string[] = [];
  const stop = subscribeToLinks((link) => heard.push(link));
  onAppsFlyerDeepLink(result);
  await vi.advanceTimersByTimeAsync(3999);
  expect(heard).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(heard).toEqual(opened);
  stop();
});
