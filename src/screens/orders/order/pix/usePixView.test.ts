import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { wait } from '@/testing/wait';
import type { PixQrCode } from '../../status/paymentRecords';
import { usePixView } from './usePixView';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const expiringIn = (seconds: number): PixQrCode => ({
  code: 'code',
  expires: new Date(Date.now() + seconds * 1000).toISOString(),
});
const show = (initialProps?: PixQrCode) => renderHook(usePixView, { initialProps });

test.each([
  [270, 5],
  [620, 10],
  [20, 0],
  [-300, 0],
])('an expiry %d s away starts the count at %d', (seconds, minutes) => {
  expect(show(expiringIn(seconds)).result.current.minutesLeft).toBe(minutes);
});

test('the count falls once a minute whatever later polls say, and 0 closes the view once', async () => {
  const { result, rerender } = show(expiringIn(100));
  await wait(59_000);
  rerender(expiringIn(600));
  expect(result.current.minutesLeft).toBe(2);
  await wait(1_000);
  act(result.current.open);
  expect(result.current).toMatchObject({ minutesLeft: 1, isOpen: true });
  await wait(60_000);
  expect(result.current).toMatchObject({ minutesLeft: 0, isOpen: false });
  act(result.current.open);
  await wait(120_000);
  expect(result.current).toMatchObject({ minutesLeft: 0, isOpen: true });
});

test('the minutes spent in the banking app are gone on return', async () => {
  const { result } = show(expiringIn(600));
  const setVisibility = (state: DocumentVisibilityState) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  setVisibility('hidden');
  vi.setSystemTime(Date.now() + 250_000);
  setVisibility('visible');
  expect(result.current.minutesLeft).toBe(6);
  await wait(50_000);
  expect(result.current.minutesLeft).toBe(5);
});

test('a code that arrives with a later poll is counted from the opening of the view', async () => {
  const { result, rerender } = show();
  rerender(expiringIn(600));
  await wait(120_000);
  act(result.current.open);
  expect(result.current.minutesLeft).toBe(8);
});
