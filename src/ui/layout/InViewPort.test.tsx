import { render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InViewPort } from './InViewPort';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const placeAt = (...box: number[]) =>
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(...box));

test.each([
  ['at the bottom right corner', [275, 712, 100, 100], true],
  ['sticking out at the left', [-50, 10, 100, 100], true],
  ['sticking out at the right', [276, 10, 100, 100], false],
  ['sticking out at the top', [0, -1, 100, 100], false],
  ['sticking out at the bottom', [0, 713, 100, 100], false],
  ['without height at the top', [0, 0, 100, 0], false],
])('content %s is reported once', (_where, box, isInView) => {
  const onChange = vi.fn<(isInView: boolean) => void>();
  placeAt(...box);
  render(<InViewPort onChange={onChange} />);
  vi.advanceTimersByTime(550);
  expect(onChange.mock.calls).toEqual([[isInView]]);
});

test('the last result survives a pause, and unmounting stops the timer', () => {
  const onChange = vi.fn<(isInView: boolean) => void>();
  const { rerender, unmount } = render(<InViewPort onChange={onChange} />);
  const watch = (top: number, disabled: boolean) => {
    placeAt(0, top, 100, 100);
    rerender(<InViewPort onChange={onChange} disabled={disabled} />);
    vi.advanceTimersByTime(150);
  };
  watch(10, false);
  watch(900, true);
  watch(10, false);
  watch(900, false);
  expect(onChange.mock.calls).toEqual([[true], [false]]);
  unmount();
  vi.runOnlyPendingTimers();
  expect(vi.getTimerCount()).toBe(0);
});
