import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { WINDOW_HEIGHT } from '@/platform/constants';
import { RecyclingList } from './RecyclingList';

const layOut = vi.hoisted(() => {
  const callbacks: ResizeObserverCallback[] = [];
  class TestObserver {
    constructor(callback: ResizeObserverCallback) {
      callbacks.push(callback);
    }
    observe() {}
    unobserve() {}
    disconnect() {}
  }
  vi.stubGlobal('ResizeObserver', TestObserver);
  return (target: Element) =>
    callbacks.forEach((callback) => callback([{ target } as ResizeObserverEntry], {} as never));
});

test('a list that has just opened has the next screen ready for an early flick', () => {
  vi.useFakeTimers();
  const rowsAScreen = 8;
  const layout = { type: 1, span: 1, size: WINDOW_HEIGHT / rowsAScreen };
  render(
    <RecyclingList
      testID="list"
      data={Array.from({ length: 100 }, (_, index) => ({ name: `row ${index}`, layout }))}
      numColumns={1}
      renderItem={({ name }) => <Text>{name}</Text>}
      keyExtractor={({ name }) => name}
      identify={({ name }) => name}
    />,
  );
  const countRows = () => screen.getAllByText(/^row/).length;
  expect(countRows()).toBeLessThan(1.5 * rowsAScreen);

  const list = screen.getByTestId('list');
  Object.defineProperty(list, 'offsetHeight', { value: WINDOW_HEIGHT });
  layOut(list);
  act(() => void vi.advanceTimersByTime(1));
  expect(countRows()).toBeGreaterThanOrEqual(2 * rowsAScreen);
});
