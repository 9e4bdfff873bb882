/*
 * Tests the anchor arithmetic on its own, then the snap-driven badge with fake timers and a
 * hand-made emitter.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { type CarouselEventEmitter, WemuBadgeContainer } from './eggBadges';
import { withAnchorPoint } from './withAnchorPoint';

afterEach(() => void vi.useRealTimers());

const scale = { scale: 0.5 };

// In the last row x gives 10 * (1.3 - 0.5) = 8 and y gives 20 * (0 - 0.5) = -10. The second row
// has no width, so its transform stays as it was.
test.each([
  [{ x: 0.5, y: 0.5 }, 10, [scale]],
  [{ x: 1, y: 0 }, 0, [scale]],
  [
    { x: 1.3, y: 0 },
    10,
    [{ translateY: -10 }, { translateX: 8 }, scale, { translateX: -8 }, { translateY: 10 }],
  ],
])('the anchor %j in a box %i wide gives %j', (anchor, width, transform) => {
  expect(withAnchorPoint({ transform: [scale] }, anchor, { width, height: 20 })).toEqual({
    transform,
  });
});

test('the badge follows the last snap, even one within the hide delay', () => {
  vi.useFakeTimers();
  let listener: ((index: number) => void) | undefined;
  const emitter: CarouselEventEmitter = {
    addListener: (_event, added) => {
      listener = added;
      return { remove: () => (listener = undefined) };
    },
  };
  // The snaps arrive with no time between them; 100 ms then covers the hide delay and the frame
  // after it.
  const isShownAfter = (...snaps: number[]) => {
    snaps.forEach((index) => listener?.(index));
    act(() => void vi.advanceTimersByTime(100));
    return screen.queryByText('New') !== null;
  };
  const { unmount } = render(
    <WemuBadgeContainer itemIndex={1} text="New" carouselEventEmitter={emitter} />,
  );
  // The four checks share one mounted badge, so each starts from the state the previous one left.
  expect([isShownAfter(), isShownAfter(1), isShownAfter(2, 1), isShownAfter(2)]).toEqual([
    false,
    true,
    true,
    false,
  ]);
  unmount();
  expect(listener).toBeUndefined();
});
