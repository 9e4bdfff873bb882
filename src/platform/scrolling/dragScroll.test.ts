import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { followDrag } from './dragScroll';
import { createScroller } from './scroller';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function renderList(height: number) {
  const list = Object.defineProperty(document.createElement('div'), 'scrollHeight', {
    value: height,
  });
  const stops: number[] = [];
  const scroller = createScroller(list, () => ({
    onMomentumScrollEnd: ({ nativeEvent }) => stops.push(nativeEvent.contentOffset.y),
  }));
  list.addEventListener('pointerdown', (down) =>
    followDrag(scroller, down, new AbortController().signal),
  );
  return { list, stops };
}

function mouse(type: string, clientY: number, timeStamp: number): PointerEvent {
  const event = new PointerEvent(type, { clientY, pointerType: 'mouse', isPrimary: true });
  return Object.defineProperty(event, 'timeStamp', { value: timeStamp });
}

test.each([
  { release: 'in motion glides on', restMs: 0, height: 5000, offset: 600 },
  { release: 'in motion stops at its end', restMs: 0, height: 300, offset: 300 },
  { release: 'after a rest stays', restMs: 150, height: 5000, offset: 100 },
])('a list released $release, and reports where it stopped', ({ restMs, height, offset }) => {
  const { list, stops } = renderList(height);
  list.dispatchEvent(mouse('pointerdown', 400, 0));
  window.dispatchEvent(mouse('pointermove', 300, 50));
  window.dispatchEvent(mouse('pointerup', 300, 50 + restMs));
  expect(list.scrollTop).toBe(100);

  vi.runAllTimers();
  expect(stops).toEqual([offset]);
});

test('a dragged list that is scrolled by a refresh goes on from there', () => {
  const { list } = renderList(5000);
  list.dispatchEvent(mouse('pointerdown', 400, 0));
  window.dispatchEvent(mouse('pointermove', 300, 50));
  list.scrollTop += 250;
  window.dispatchEvent(mouse('pointermove', 280, 60));
  expect(list.scrollTop).toBe(370);
});
