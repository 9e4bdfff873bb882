import { renderHook } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { useDebounced } from './useDebounced';

test('a pending call survives a render and an unmount, and reaches the latest callback', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const calls: string[] = [];
  const { result, rerender, unmount } = renderHook(
    (render) => useDebounced((tap: number) => calls.push(`${render} render, tap ${tap}`), 200),
    { initialProps: 'first' },
  );
  result.current(1);
  rerender('second');
  result.current(2);
  unmount();
  vi.advanceTimersByTime(200);
  expect(calls).toEqual(['second render, tap 2']);
});
