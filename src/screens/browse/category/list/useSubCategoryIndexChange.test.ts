import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { WINDOW_HEIGHT } from '@/ui/theme';
import { useSubCategoryIndexChange } from './useSubCategoryIndexChange';

/** The sub-categories "c" and "f" open a category. */
const positionsAt = (offsets: Record<string, number>) =>
  Object.entries(offsets).map(([id, yOffset], listIndex) => ({
    categoryId: id < 'c' ? 'A' : id < 'f' ? 'B' : 'C',
    id,
    firstSubcategoryInCategory: 'acf'.includes(id),
    yOffset,
    listIndex,
  }));

const initialPositions = positionsAt({
  a: 0,
  b: 1000,
  c: 3000,
  d: 4800,
  e: 5600,
  f: 5800,
  g: 9000,
});
const CONTENT_HEIGHT = 9400;
const VIEWPORT_HEIGHT = 600;

function renderList() {
  const reported: number[] = [];
  const { result, rerender } = renderHook(
    (positions) => useSubCategoryIndexChange(0, positions, (index) => reported.push(index)),
    { initialProps: initialPositions },
  );
  const scroll = (...offsets: number[]) =>
    offsets.forEach((y) =>
      result.current.onScroll({
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: 375, height: CONTENT_HEIGHT },
          layoutMeasurement: { width: 375, height: VIEWPORT_HEIGHT },
        },
      }),
    );
  result.current.onTouchStart();
  return { reported, scroll, result, refresh: rerender };
}

const leadIn = WINDOW_HEIGHT / 2 - 97;
const lastOffset = CONTENT_HEIGHT - VIEWPORT_HEIGHT;

test.each([
  ['inside one sub-category', [-20, 400, 990], []],
  ['to the upper edge of the next, rounded up or down', [999.5, 990, 1000.4], [1, 0, 1]],
  ['across several, and back', [1001, 6500, 4900, 10], [1, 5, 3, 0]],
  ['towards the next category', [2990 - leadIn, 3000 - leadIn, 2990 - leadIn], [1, 2, 1]],
  ['through a short one above a category', [5590, 5650, 5750], [3, 4, 5]],
  ['to the end, where the last one is too short to come to the top', [lastOffset, 8500], [6, 5]],
])('scrolling %s', (_, offsets, tabs) => {
  const { reported, scroll } = renderList();
  scroll(...offsets);
  expect(reported).toEqual(tabs);
});

test('a scroll to a pressed tab moves no tab, but scrolling back from it by hand does', () => {
  const { reported, scroll, result } = renderList();
  result.current.onProgrammaticScroll(3);
  scroll(1500, 4700);
  expect(reported).toEqual([]);
  result.current.onTouchStart();
  scroll(4800, 900);
  expect(reported).toEqual([0]);
});

test.each([
  ['moves the sections', { a: 0, b: 1000, c: 3000, d: 4000, e: 4600, g: 9000 }, 4200, []],
  ['removes some above', { a: 0, d: 1000, e: 1800, g: 5200 }, 1200, []],
  ['removes the current one', { a: 0, b: 1000 }, 500, [0]],
])('the tabs still follow after a refresh that %s', (_, offsets, offset, tabs) => {
  const { reported, scroll, refresh } = renderList();
  scroll(5000);
  refresh(positionsAt(offsets));
  scroll(offset);
  expect(reported).toEqual([3, ...tabs]);
});
