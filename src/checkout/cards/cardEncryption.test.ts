import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { buildSettings } from '@/platform/buildSettings';
import { encryptSecurityCode } from './cardEncryption';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a payment does not wait for ever for the key that encrypts its code', async () => {
  vi.stubGlobal('fetch', (_url: string, { signal }: RequestInit = {}) => {
    const { promise, reject } = Promise.withResolvers<Response>();
    signal?.addEventListener('abort', () => reject(signal.reason));
    return promise;
  });
  expect(buildSettings.ADYEN_PUBLIC_KEY_URL).not.toBe('');
  const encryption = encryptSecurityCode('737').catch((error: Error) => error.name);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await encryption).toBe('AbortError');
});
