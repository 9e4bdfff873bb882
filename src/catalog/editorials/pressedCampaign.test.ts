import { beforeEach, expect, test, vi } from 'vitest';
import * as services from '@/api/services/catalog';
import { setupStore } from '@/app/store';
import { updateHubState } from '@/state/hub/hubSlice';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { product } from '@/testing/products';
import type { CampaignField } from './editorialRecords';
import {
  selectCampaignsScreenData,
  selectHomeContainers,
  selectIsRankingCampaign,
  selectTopSort,
  selectTopSortInfoByCampaignId,
} from './editorialsSelectors';
import { setEditorialGroupsData } from './editorialsSlice';
import { forkWidgetPressEvent } from './forkWidgetPressEvent';
import { parseEditorialGroups } from './parseEditorialGroups';

vi.mock('@/api/services/catalog');

const HOUR_MS = 3_600_000;
const auction = vi.mocked(services.fetchTopSortInfoProductsQuery);
const ranking = vi.mocked(services.fetchRecSpecificSkusRankingsQuery);
const skuList = ['a', 'b', 'c'];

const won = (sku: string, topSortRank: number | null = null) => ({
  sku,
  topSortRank,
  resolvedBidId: 'bid',
  auctionId: 'auction',
});
const ranked = (sku: string, rank: number) => ({ sku, rank, topSortRank: rank });

let store: ReturnType<typeof setupStore>;
const press = (id = 'x') => store.dispatch(forkWidgetPressEvent({ id, skuList }));
const shown = () => selectHomeContainers(store.getState())[0]?.campaignsWidgetData[0]?.products;

/** Puts a campaign on home with the given sorting options. */
function plan(container: string, ...options: string[]) {
  const fields: CampaignField[] = [
    { fieldType: 'PRODUCTS', products: skuList.map((sku) => ({ sku })) },
    ...options.map((fieldType) => ({ fieldType, value: true })),
  ];
  const schedules = ['x', 'y'].map((id) => ({ campaign: { id, fields } }));
  const groups = [{ id: 'row', container: { id: container }, schedules }];
  const { editorialGroupsData } = parseEditorialGroups(groups, true, (sku) => product(sku));
  store.dispatch(setEditorialGroupsData(editorialGroupsData));
}

beforeEach(() => {
  vi.useFakeTimers();
  store = setupStore();
  store.dispatch(updateFeatureFlags({ campaignTopSorted: { isEnabled: true } }));
  auction.mockReset().mockResolvedValue([]);
  ranking.mockReset().mockResolvedValue([]);
  return () => vi.useRealTimers();
});

const TOPSORT = 'ENABLE_TOPSORT';
const RANKING = 'ENABLE_VOND_REC_SORT';

test.each([
  ['the auction', [TOPSORT], [won('c', 1), won('a')], [], 'c1 a b'],
  ['the ranking', [RANKING], [], [ranked('b', 1), ranked('a', 2)], 'b a c'],
  ['both', [TOPSORT, RANKING], [won('c', 1), won('a')], [ranked('c', 1), ranked('b', 2)], 'c1 b a'],
  ['an auction of products that it lacks', [TOPSORT], [won('other', 1), won('b', 2)], [], 'b2 a c'],
  ['nothing', [TOPSORT, RANKING], [], [], 'a b c'],
])('a pressed campaign follows %s', async (_case, options, winners, ranks, expected) => {
  auction.mockResolvedValue(winners);
  ranking.mockResolvedValue(ranks);
  plan('LARGE_BANNER', ...options);
  await press();
  const order = shown()?.map((item) => item.sku + (item.locationAttributes?.topSortRank ?? ''));
  expect(order?.join(' ')).toBe(expected);
  expect(selectCampaignsScreenData(store.getState()).x?.data).toEqual(shown());
});

test('a refresh of the schedule keeps the order and the ads for an hour, or until the hub changes', async () => {
  const order = () =>
    shown()
      ?.map(({ sku }) => sku)
      .join('');
  auction.mockResolvedValue([won('c', 1), won('b', 2)]);
  plan('LARGE_BANNER', TOPSORT);
  await press();
  const pressed = shown();
  plan('LARGE_BANNER', TOPSORT);
  expect(order()).toBe('cba');
  expect(shown()).toBe(pressed);
  expect(selectCampaignsScreenData(store.getState()).x?.data).toEqual(pressed);

  vi.advanceTimersByTime(HOUR_MS + 1);
  plan('LARGE_BANNER', TOPSORT);
  expect(order()).toBe('abc');

  await press();
  store.dispatch(updateHubState({ deliveryAddress: undefined }));
  plan('LARGE_BANNER', TOPSORT);
  expect(order()).toBe('cba');
  store.dispatch(updateHubState({ hubId: 'other' }));
  plan('LARGE_BANNER', TOPSORT);
  expect(order()).toBe('abc');
});

test('one campaign is fetched at a time, and not within an hour of its last press', async () => {
  plan('LARGE_BANNER', TOPSORT);
  const presses = Promise.all([press('x'), press('y')]);
  const isRanking = (id: string) => selectIsRankingCampaign(store.getState(), id);
  expect(['x', 'y'].map(isRanking)).toEqual([true, false]);
  await presses;
  expect(selectTopSortInfoByCampaignId(store.getState(), 'y')).toBeUndefined();
  vi.advanceTimersByTime(HOUR_MS);
  await press();
  vi.advanceTimersByTime(HOUR_MS);
  await press();
  expect(auction).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(HOUR_MS + 1);
  await press();
  expect(auction).toHaveBeenCalledTimes(2);
});

test('after a failure the next press fetches again', async () => {
  plan('LARGE_BANNER', TOPSORT);
  auction.mockRejectedValueOnce(new Error('no auction'));
  await press();
  expect(selectTopSort(store.getState())).toMatchObject({
    status: 'idle',
    loading: false,
    error: { message: 'no auction' },
    data: {},
  });
  await press();
  expect(auction).toHaveBeenCalledTimes(2);
});

test('pressing a product lane fetches nothing', async () => {
  plan('SINGLE_PRODUCT_SWIMLANE', TOPSORT);
  await press();
  expect(auction).not.toHaveBeenCalled();
});
