import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import type { FlatListProps } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Swimlane, type SwimlaneHandle, type SwimlaneProps } from './Swimlane';

// Scroll-end events come from the ScrollView that only Metro substitutes, so they are sent by hand.
const FlatList = vi.hoisted(() => vi.fn<(props: FlatListProps<string>) => null>(() => null));
vi.mock('react-native', async (original) => ({ ...(await original<object>()), FlatList }));

function renderLane(props: Partial<SwimlaneProps<string>>) {
  const lane = createRef<SwimlaneHandle<string>>();
  render(
    <Swimlane
      ref={lane}
      title="Fruit"
      data={['a', 'b', 'c', 'd', 'e']}
      itemWidth={160}
      renderItem={() => null}
      {...props}
    />,
  );
  return lane;
}

test.each([
  ['onScrollEndDrag', 70, [0, 1]],
  ['onScrollEndDrag', -120, [0, 1]],
  ['onMomentumScrollEnd', 250, [2, 3]],
  ['onMomentumScrollEnd', 640, [4, 5]],
] as const)('after %s at %i the visible indices are %j', (handler, x, indices) => {
  const onScrollPositionChange = vi.fn<() => void>();
  const lane = renderLane({ onScrollPositionChange });
  const event = { nativeEvent: { contentOffset: { x } } };
  FlatList.mock.lastCall?.[0][handler]?.(event as never);
  expect(lane.current?.getVisibleIndices()).toEqual(indices);
  expect(onScrollPositionChange).toHaveBeenCalledWith(event);
});

test('an empty lane renders nothing, but its handle works', () => {
  const lane = renderLane({ data: undefined });
  lane.current?.recordInteraction();
  expect(screen.queryByText('Fruit')).toBeNull();
  expect([lane.current?.getVisibleIndices(), lane.current?.getData()]).toEqual([[], []]);
});

test('title and expand label both call onExpandPress, without the press event', () => {
  const onExpandPress = vi.fn<() => void>();
  renderLane({ expandText: 'See All', onExpandPress });
  // On level 1 it would pass for its page's title, which gets the focus.
  fireEvent.click(screen.getByRole('heading', { name: 'Fruit', level: 2 }));
  fireEvent.click(screen.getByRole('button', { name: 'See All: Fruit' }));
  expect(onExpandPress.mock.calls).toEqual([[], []]);
});
