import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { setEditorialGroupsData } from '@/catalog/editorials/editorialsSlice';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { updateHubState } from '@/state/hub/hubSlice';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useFeedRows } from './useFeedRows';

const milk = product('milk');

async function openFeed() {
  const store = createStore();
  fillShelves(store.dispatch, [milk]);
  /** A row by the id of its campaign, whose first letter is the row's own. */
  const plan = (campaigns: string, isNewUserScheduleView = true) => {
    const containers = campaigns.split(' ').map((id) => ({
      containerType: WidgetTypes.SINGLE_PRODUCT_SWIMLANE,
      editorialId: id.charAt(0),
      campaignsWidgetData: [{ id, products: [milk] } as unknown as CampaignWidgetData],
    }));
    const rows = { containers, campaignsScreenData: {}, isNewUserScheduleView };
    store.dispatch(setEditorialGroupsData(rows));
  };
  plan('a b c');
  const { result, rerender } = await renderHookWithApp(
    ({ refreshing }) => useFeedRows(false, () => refreshing),
    { store, initialProps: { refreshing: false } },
  );
  const shown = () =>
    result.current.containers.map((row) => row.campaignsWidgetData[0]?.id).join(' ');
  return { ...store, plan, shown, rerender };
}

test.for([
  { name: 'another row on top', next: 'new a b c', seen: 'a b c new' },
  { name: 'another order', next: 'c b a', seen: 'a b c' },
  { name: 'a row less', next: 'a c', seen: 'a b c' },
  { name: 'another campaign in the place of one', next: 'a b2 c', seen: 'a b c b2' },
])('a poll that brings $name moves no row in sight', async ({ next, seen }) => {
  const { plan, shown, rerender } = await openFeed();
  act(() => plan(next));
  expect(shown()).toBe(seen);
  rerender({ refreshing: true });
  expect(shown()).toBe(next);
});

test("a regular customer's rows replace those for newcomers, however late they are", async () => {
  const { plan, shown } = await openFeed();
  act(() => plan('d a', false));
  expect(shown()).toBe('d a');
  act(() => plan('a d', false));
  expect(shown()).toBe('d a');
});

test('the rows of another store replace those of the last one, however late they are', async () => {
  const { dispatch, plan, shown } = await openFeed();
  act(() => void dispatch(updateHubState({ hubId: 'other' })));
  act(() => plan('d a'));
  expect(shown()).toBe('d a');
});
