import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { waitForInteractions } from '@/ui';
import useImpressions from './useImpressions';

async function watchList(preventTrackOnNavigationFocus = false) {
  const onItemViewed = vi.fn<(item: string) => void>();
  const { result, rerender } = await renderHookWithApp(
    (report: typeof onItemViewed) =>
      useImpressions({ onItemViewed: report, preventTrackOnNavigationFocus }),
    { initialProps: onItemViewed, screens: { CartScreen: () => null } },
  );
  await waitForInteractions();
  const [pair] = result.current.viewabilityConfigCallbackPairs.current;
  const run = async (step: () => void) => {
    act(step);
    await act(waitForInteractions);
  };
  return {
    rerender,
    reported: () => onItemViewed.mock.calls.map(([item]) => item),
    change: (item: string, index: number, isViewable = true) =>
      run(() =>
        pair?.onViewableItemsChanged({ changed: [{ item, key: item, index, isViewable }] }),
      ),
    cover: () => run(() => navigationRef.navigate('CartScreen')),
    uncover: () => run(() => navigationRef.goBack()),
  };
}

test.for([
  { prevent: false, again: ['a', 'c'] },
  { prevent: true, again: [] },
])('a covered list reports nothing, and on its return $again', async ({ prevent, again }) => {
  const list = await watchList(prevent);
  await list.change('a', 0);
  await list.change('b', 1);
  await list.cover();
  await list.change('b', 1, false);
  await list.change('c', 2);
  expect(list.reported()).toEqual(['a', 'b']);
  await list.uncover();
  expect(list.reported()).toEqual(['a', 'b', ...again]);
});

test('an item that takes the place of another stays visible when that one leaves', async () => {
  const list = await watchList();
  await list.change('own', 0);
  await list.change('ad', 0);
  await list.change('own', 0, false);
  await list.cover();
  await list.uncover();
  expect(list.reported()).toEqual(['own', 'ad', 'ad']);
});

test("the first render's handler calls the latest report function", async () => {
  const list = await watchList(true);
  const latest = vi.fn<(item: string) => void>();
  list.rerender(latest);
  await list.change('a', 0);
  expect(latest.mock.calls).toEqual([['a', 0]]);
  expect(list.reported()).toEqual([]);
});
