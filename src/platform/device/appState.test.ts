import { act } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useIsBack } from './appState';

const MINUTE_MS = 60_000;

test.for([
  { awayMs: 5 * MINUTE_MS, laterMs: 1000, isBack: true },
  { awayMs: 5 * MINUTE_MS, laterMs: 3000, isBack: false },
  { awayMs: 10_000, laterMs: 1000, isBack: false },
])('$laterMs ms after $awayMs ms elsewhere: $isBack', async ({ awayMs, laterMs, isBack }) => {
  const { result } = await renderHookWithApp(useIsBack);
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const visibility = vi.spyOn(document, 'visibilityState', 'get');
  for (const [state, ms] of [
    ['hidden', awayMs],
    ['visible', laterMs],
  ] as const) {
    visibility.mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
    vi.advanceTimersByTime(ms);
  }
  expect(result.current()).toBe(isBack);
});
