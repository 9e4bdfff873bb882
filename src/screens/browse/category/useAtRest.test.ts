import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useAtRest } from './useAtRest';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('new content waits until the list has stopped', () => {
  const lastScrollAt = { current: 0 };
  const [early, late] = [['early'], ['late']];
  const { result, rerender } = renderHook((ads: string[]) => useAtRest(ads, lastScrollAt), {
    initialProps: [] as string[],
  });
  rerender(early);
  expect(result.current).toBe(early);

  const scroll = () => {
    lastScrollAt.current = Date.now();
    act(() => void vi.advanceTimersByTime(100));
  };
  scroll();
  rerender(late);
  scroll();
  scroll();
  expect(result.current).toBe(early);
  act(() => void vi.advanceTimersByTime(200));
  expect(result.current).toBe(late);
});
