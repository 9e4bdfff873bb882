import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { WINDOW_HEIGHT } from '@/ui/theme';
import { useSubCategoryIndexChange } from './useSubCategoryIndexChange';

/** The third sub-category opens a category. */
const positionsAt = (...offsets: number[]) =>
  offsets.map((yOffset, index) => ({
    categoryId: index < 2 ? 'A' : 'B',
    id: String(index),
    firstSubcategoryInCategory: index === 0 || index === 2,
    yOffset,
    listIndex: index,
  }));

function renderList() {
  const reported: number[] = [];
  const { result, rerender } = renderHook(
    (positions) => useSubCategoryIndexChange(0, positions, (index) => reported.push(index)),
    { initialProps: positionsAt(0, 1000, 3000, 4800, 5600, 9000) },
  );
  const scroll = (...offsets: number[]) =>
    offsets.forEach((y) =>
      result.current.onScroll({ nativeEvent: { contentOffset: { x: 0, y } } }),
    );
  result.current.onTouchStart();
  return { reported, scroll, result, refresh: rerender };
}

const handOver = Math.trunc(3000 - (WINDOW_HEIGHT / 2 - 97));

test.each([
  ['inside one sub-category', [-20, 400, 1000], []],
  ['across several, and back', [1001, 9500, 4900, 10], [1, 5, 3, 0]],
  ['towards the next category', [handOver - 1, handOver + 1, handOver - 1], [1, 2, 1]],
])('scrolling %s', (_, offsets, tabs) => {
  const { reported, scroll } = renderList();
  scroll(...offsets);
  expect(reported).toEqual(tabs);
});

test('a scroll to a pressed tab moves no tab, but scrolling back from it by hand does', () => {
  const { reported, scroll, result } = renderList();
  result.current.onProgrammaticScroll(3);
  scroll(1500, 4800);
  expect(reported).toEqual([]);
  result.current.onTouchStart();
  scroll(900);
  expect(reported).toEqual([0]);
});

test.each([
  ['moves the sections', positionsAt(0, 1000, 3000, 4000, 4600, 9000), 4700, 4],
  ['removes the current one', positionsAt(0, 1000), 500, 0],
])('the tabs still follow after a refresh that %s', (_, positions, offset, tab) => {
  const { reported, scroll, refresh } = renderList();
  scroll(5000);
  refresh(positions);
  scroll(offset);
  expect(reported).toEqual([3, tab]);
});
