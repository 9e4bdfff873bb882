import { afterEach, expect, test, vi } from 'vitest';
import { assignSlots } from './assignSlots';
import { findShift } from './findShift';
import { findRange, layOutGrid } from './gridLayout';
import { ViewabilityTracker } from './ViewabilityTracker';

const header = { layout: { type: 1, span: 2, size: 20 } };
const card = { layout: { type: 2, span: 1, size: 100 } };
const data = [header, card, card, card, header, card, card];
const { cells, height } = layOutGrid(data, 2);

afterEach(() => void vi.useRealTimers());

test('a header starts a new row after an incomplete one', () => {
  expect(cells.map(({ top }) => top)).toEqual([0, 20, 20, 120, 220, 240, 240]);
  expect(height).toBe(340);
  expect(findRange(cells, 119, 220)).toEqual({ start: 1, end: 4 });
});

test('items that enter take the slots of those of their type that have left', () => {
  const first = assignSlots([], cells, { start: 0, end: 4 });
  const second = assignSlots(first, cells, { start: 3, end: 7 });
  expect(second.map(({ index }) => index)).toEqual([4, 5, 6, 3]);
  expect(assignSlots(second, cells, { start: 4, end: 7 })).toBe(second);

  const shorter = layOutGrid([card, card], 2).cells;
  const third = assignSlots(second, shorter, { start: 0, end: 2 });
  expect(third.map(({ index }) => index)).toEqual([-1, 0, 1, -1]);
});

/** Lower-case letters are cards, of which two make a row; "*" is one like any other. */
const listOf = (keys: string) => {
  const items = keys.split('').map((key) => ({ ...(key < 'a' ? header : card), key }));
  return { data: items, cells: layOutGrid(items, 2).cells };
};

test.each([
  ['a header above went', 'ABabcdefgh', 'Aabcdefgh', 40, -20],
  ['a row above went', 'AabcdBefgh', 'AcdBefgh', 120, -100],
  ['the row at the top went', 'AabcdBefgh', 'AabBefgh', 120, -100],
  ['a header below the top went', 'AabBcdCefgh', 'AabcdCefgh', 0, 0],
  ['the first card in view went to the end', 'Aabcdefgh', 'Aabdefghc', 120, 0],
  ['all in view went', 'AabcdefBgh', 'ABgh', 20, 0],
  ['all went', 'Aabcd', 'Befgh', 20, 0],
  ['a header came above cards that are all alike', 'A****', 'AB****', 20, 0],
])('when %s, the list scrolls to keep its place', (_, before, after, top, shift) => {
  const view = { top, bottom: top + 150 };
  const identify = ({ key }: { key: string }) => (key === '*' ? '' : key);
  expect(findShift(listOf(before), listOf(after), identify, view)).toBe(shift);
});

test('only items that stay in view after an interaction are reported, once', () => {
  vi.useFakeTimers();
  const reports: string[] = [];
  const tracker = new ViewabilityTracker({
    viewabilityConfig: {
      waitForInteraction: true,
      itemVisiblePercentThreshold: 90,
      minimumViewTime: 500,
    },
    onViewableItemsChanged: ({ changed }) =>
      reports.push(...changed.map(({ key, isViewable }) => `${isViewable ? '+' : '-'}${key}`)),
  });
  const stayAt = (top: number, ms: number, hasInteracted = true) => {
    const keyExtractor = (_: unknown, index: number) => String(index);
    tracker.update({ data, cells, top, bottom: top + 150, hasInteracted, keyExtractor });
    vi.advanceTimersByTime(ms);
  };

  stayAt(0, 1000, false);
  stayAt(0, 499);
  stayAt(125, 500);
  stayAt(128, 500);
  expect(reports).toEqual(['+3', '+4']);
  stayAt(135, 500);
  expect(reports).toEqual(['+3', '+4', '-3']);
});
