import { expect, test, vi } from 'vitest';
import { LOG } from '@/state/log/logger';
import { AnalyticsService, connectAnalyticsProviders } from './AnalyticsService';

test('providers that throw or reject harm neither the caller nor the later providers', async () => {
  const warn = vi.spyOn(LOG, 'warn').mockImplementation(() => {});
  const received: unknown[][] = [];
  connectAnalyticsProviders([
    {
      trackAddToCart() {
        throw new Error('thrown');
      },
    },
    { trackAddToCart: () => Promise.reject(new Error('rejected')) },
    { trackLogout: () => received.push(['another operation']) },
    { trackAddToCart: (...args) => received.push(args) },
  ]);

  const skus = ['milk'];
  expect(AnalyticsService.trackAddToCart(skus)).toBeUndefined();
  expect(received).toStrictEqual([[skus]]);
  expect(received[0]?.[0]).toBe(skus);
  await Promise.resolve();
  expect(warn.mock.calls.map(([, error]) => String(error))).toEqual([
    'Error: thrown',
    'Error: rejected',
  ]);
});
