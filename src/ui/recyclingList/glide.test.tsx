import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RecyclingList, type RecyclingListHandle } from './RecyclingList';

vi.mock('react-native-reanimated', { spy: true });

beforeEach(() => {
  vi.useFakeTimers();
  vi.mocked(useReducedMotion).mockReturnValue(false);
});
afterEach(() => void vi.useRealTimers());

const ROW = 100;
const rowsOf = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    name: `row ${index}`,
    layout: { type: 1, span: 1, size: ROW },
  }));

function openList() {
  const ref = createRef<RecyclingListHandle>();
  render(
    <RecyclingList
      ref={ref}
      testID="list"
      data={rowsOf(100)}
      numColumns={1}
      renderItem={({ name }) => <Text>{name}</Text>}
      keyExtractor={({ name }) => name}
      identify={({ name }) => name}
      scrollEventThrottle={1}
    />,
  );
  const list = screen.getByTestId('list');
  Object.defineProperty(list, 'scrollHeight', { value: 100 * ROW });
  const scroll = vi.spyOn(list, 'scroll').mockReturnValue();
  /** The browser scrolls there, and then sends nothing more. */
  const stopAt = (offset: number) => {
    list.scrollTop = offset;
    fireEvent.scroll(list);
    act(() => void vi.advanceTimersByTime(1000));
  };
  act(() => ref.current?.scrollToIndex({ index: 50 }));
  return { list, scroll, stopAt };
}

test('an animated scroll that stops on the way is resumed until it is there', () => {
  const { scroll, stopAt } = openList();
  const request = { top: 50 * ROW, left: 0, behavior: 'smooth' };
  expect(scroll.mock.calls).toEqual([[request]]);
  stopAt(20 * ROW);
  expect(scroll.mock.calls).toEqual([[request], [request]]);
  stopAt(50 * ROW);
  stopAt(40 * ROW);
  expect(scroll).toHaveBeenCalledTimes(2);
});

test('an animated scroll that the customer stops is not resumed', () => {
  const { list, scroll, stopAt } = openList();
  fireEvent.touchStart(list, { changedTouches: [{ identifier: 0, target: list, force: 1 }] });
  stopAt(20 * ROW);
  expect(scroll).toHaveBeenCalledTimes(1);
});

test('with reduced motion, the list jumps', () => {
  vi.mocked(useReducedMotion).mockReturnValue(true);
  const { scroll } = openList();
  expect(scroll.mock.calls).toEqual([[{ top: 50 * ROW, left: 0, behavior: 'auto' }]]);
});
