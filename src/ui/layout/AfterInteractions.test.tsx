import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AfterInteractions } from './AfterInteractions';

const interactions = vi.hoisted(() => ({ settleAfter: 0 }));
vi.mock('@/platform/navigation/interactions', () => ({
  runAfterInteractions: (task: () => void) => {
    const timer = setTimeout(task, interactions.settleAfter);
    return () => clearTimeout(timer);
  },
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const advance = (time: number) => act(() => void vi.advanceTimersByTime(time));

test.each([
  { settleAfter: 500, delayMs: 2000, shownAfter: 2000 },
  { settleAfter: 3000, delayMs: 2000, shownAfter: 3000 },
  { settleAfter: 500, delayMs: 0, shownAfter: 500 },
])(
  'children appear after both the interactions and the delay: %j',
  ({ settleAfter, delayMs, shownAfter }) => {
    interactions.settleAfter = settleAfter;
    render(
      <AfterInteractions delayMs={delayMs} placeholder={<p>wait</p>}>
        <p>content</p>
      </AfterInteractions>,
    );
    advance(shownAfter - 1);
    expect(screen.queryByText('content')).toBeNull();
    expect(screen.getByText('wait')).toBeTruthy();
    advance(1);
    expect(screen.getByText('content')).toBeTruthy();
  },
);

test('unmounting clears the timers', () => {
  render(<AfterInteractions delayMs={100}>content</AfterInteractions>).unmount();
  expect(vi.getTimerCount()).toBe(0);
});
