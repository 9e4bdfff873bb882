import { expect, test } from 'vitest';
import { WINDOW_HEIGHT, WINDOW_WIDTH } from '@/platform/constants';
import { placeTooltip } from './placeTooltip';

const bubble = { width: 200, height: 60, withPointer: true };

test('the bubble and its pointer go to the side with more room', () => {
  const high = placeTooltip({ x: 150, y: 100, width: 40, height: 20 }, bubble);
  expect(high.tooltipStyle).toEqual({ left: 70, top: 126 });
  expect(high.triangle.top + 15).toBe(high.tooltipStyle.top);

  const low = placeTooltip({ x: 150, y: WINDOW_HEIGHT - 100, width: 40, height: 20 }, bubble);
  expect(low.pastMiddleLine).toBe(true);
  expect(low.tooltipStyle.top + 60).toBe(low.triangle.top);
});

test.each([
  ['left', 2, 8],
  ['right', WINDOW_WIDTH - 42, WINDOW_WIDTH - 208],
])('at the %s edge the bubble stays on the screen', (_edge, x, left) => {
  expect(placeTooltip({ x, y: 100, width: 40, height: 20 }, bubble).tooltipStyle.left).toBe(left);
});
