import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { campaign, feedRow } from '@/testing/campaigns';
import { product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { createRowHandles, type RowHandle } from './rowHandles';
import { useRowTracking } from './useRowTracking';

const lane = (visible: number[]): RowHandle => ({
  getVisibleIndices: () => visible,
  getEndIndex: () => 0,
  measureInWindow: () => {},
  getData: () => [],
  recordInteraction: () => {},
});

async function trackRow(row: EditorialContainer, handle?: RowHandle) {
  const handles = createRowHandles();
  if (handle) handles.slotOf(row)(handle);
  const rows = [feedRow('MENU_WIDGET'), row];
  const { result } = await renderHookWithApp(() => useRowTracking(rows, handles));
  return {
    tracking: result.current,
    view: () => act(() => result.current.onRowViewed(row, 1)),
    campaignViews: vi.spyOn(AnalyticsService, 'trackCampaignViewed').mockClear().mock,
    tileViews: vi.spyOn(AnalyticsService, 'trackProductTileViewed').mockClear().mock,
  };
}

test.for([
  { type: 'COLLECTION', handle: lane([1, 2, 3]), seen: ['b', 'c'] },
  { type: 'X_LARGE_EGG_BANNER', handle: { getCurrentIndex: () => 2 }, seen: ['c'] },
  { type: 'X_LARGE_EGG_BANNER', handle: undefined, seen: ['a'] },
  { type: 'SIMILAR_PRODUCTS', handle: undefined, seen: [] },
])('a viewed $type row reports $seen', async ({ type, handle, seen }) => {
  const campaigns = ['a', 'b', 'c'].map((id) => campaign(id));
  const { view, campaignViews } = await trackRow(feedRow(type, campaigns), handle);
  view();
  expect(campaignViews.calls.map(([args]) => args?.campaignId)).toEqual(seen);
});

test('a Buy Again row viewed early reports when its products arrive, and on each return', async () => {
  const row = feedRow('BUY_AGAIN');
  const { tracking, view, campaignViews, tileViews } = await trackRow(row, lane([1, 2]));
  view();
  expect(campaignViews.calls).toEqual([]);

  act(() => tracking.onBuyAgainLoaded([product('milk'), product('eggs')]));
  expect(campaignViews.calls[0]?.[0]).toMatchObject({ campaignId: 'BUY_AGAIN', rowNumber: 1 });
  view();
  expect(tileViews.calls.map(([skus]) => skus)).toEqual([['eggs'], ['eggs']]);
});
