import { act } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { DynamicProductFieldsQuery } from '@/api/operations.generated';
import * as services from '@/api/services/catalog';
import { setupStore } from '@/app/store';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import type { CampaignWidgetData, EditorialContainer } from '../editorials/editorialRecords';
import { setCartEditorialGroupsData } from '../editorials/editorialsSlice';
import { refreshProductDynamicFields } from '../refreshProductDynamicFields';
import {
  fetchSponsoredProducts,
  fetchSponsoredProductsForCart,
  fetchSponsoredProductsForCategory,
} from './fetchSponsoredProducts';
import {
  selectSponsoredData,
  selectSponsoredProductsByCategoryId,
  selectSponsoredProductsForCart,
  selectSponsoredProductsForCartCategoryId,
} from './sponsoredProductsSelectors';
import { useTopSortProducts } from './useTopSortProducts';

vi.mock('@/api/services/catalog');

const HOUR_MS = 3_600_000;
const auction = vi.mocked(services.fetchTopSortInfoProductsQuery);
const ranking = vi.mocked(services.fetchRecSpecificSkusRankingsQuery);

const won = (sku: string, topSortRank: number | null) => ({
  sku,
  topSortRank,
  resolvedBidId: `bid ${sku}`,
  auctionId: 'auction',
});
const ranked = (sku: string, rank: number | null) => ({
  sku,
  rank,
  topSortRank: rank ?? undefined,
});

const shelf = ['a', 'b', 'c', 'd', 'e'].map((sku) => product(sku));
let store: ReturnType<typeof setupStore>;

beforeEach(() => {
  vi.useFakeTimers();
  store = setupStore();
  fillShelves(store.dispatch, [...shelf, product('sold out', { quantity: 0 })]);
  auction.mockResolvedValue([]);
  ranking.mockResolvedValue([]);
});
afterEach(() => vi.useRealTimers());

const skus = [...shelf.map(({ sku }) => sku), 'sold out', 'unknown'];
const listOf = (id: string) => selectSponsoredProductsByCategoryId(store.getState(), id);
const skusOf = (id: string) => listOf(id).map(({ sku }) => sku);

test.each([
  ['five winners', [1, 2, 3, 4, 5], ['a', 'b', 'c']],
  ['two winners, the others unranked', [null, 1, 0, 2], ['b', 'd']],
  ['a single winner', [1], []],
])('a sponsored row of %s', async (_case, ranks, expected) => {
  auction.mockResolvedValue(ranks.map((rank, index) => won(skus[index] ?? '', rank)));
  await store.dispatch(fetchSponsoredProductsForCategory({ categoryId: 'fruit', skus }));
  expect(skusOf('fruit')).toEqual(expected);
});

test('winners of the auction come first, then the others by rank and without the mark of an ad', async () => {
  auction.mockResolvedValue([won('sold out', 1), won('b', 2), won('a', 3)]);
  ranking.mockResolvedValue([
    ranked('c', 1),
    ranked('a', 2),
    ranked('sold out', 3),
    ranked('unknown', 4),
  ]);
  const request = { categoryId: 'x', skus, topsortEnabled: true, vondRecSortEnabled: true };
  await store.dispatch(fetchSponsoredProducts(request));
  expect(listOf('x').map(({ sku, locationAttributes }) => [sku, locationAttributes])).toEqual([
    ['b', { topSortRank: 2, resolvedBidId: 'bid b', auctionId: 'auction' }],
    ['a', { topSortRank: 3, resolvedBidId: 'bid a', auctionId: 'auction' }],
    ['c', {}],
    ['sold out', {}],
  ]);
});

test('a response is cached for an hour or until the hub changes; a failure leaves the last one', async () => {
  const request = () =>
    store.dispatch(fetchSponsoredProducts({ categoryId: 'x', skus, topsortEnabled: true }));
  auction.mockResolvedValue([won('a', 1)]);
  await Promise.all([request(), request()]);
  vi.advanceTimersByTime(HOUR_MS);
  await request();
  expect(auction).toHaveBeenCalledTimes(1);

  vi.advanceTimersByTime(1);
  auction.mockRejectedValueOnce(new Error('no auction'));
  await request();
  expect(selectSponsoredData(store.getState()).x).toMatchObject({
    fetchStatus: 'rejected',
    isLoaded: true,
  });
  expect(skusOf('x')).toEqual(['a']);
  await request();
  expect(auction).toHaveBeenCalledTimes(3);

  vi.advanceTimersByTime(HOUR_MS + 1);
  const late = request();
  store.dispatch(updateHubState({ hubId: 'other' }));
  await late;
  expect(skusOf('x')).toEqual([]);
  await request();
  expect(auction).toHaveBeenCalledTimes(5);
});

test('the cart auctions the products that its first campaign recommends', async () => {
  await store.dispatch(fetchSponsoredProductsForCart());
  expect(selectSponsoredProductsForCartCategoryId(store.getState())).toBe('');
  expect(store.getState().products.sponsoredProducts).toEqual({});

  const campaign = { id: 'forgotten', products: shelf.slice(0, 2) } as CampaignWidgetData;
  const containers = [{ campaignsWidgetData: [campaign] }] as EditorialContainer[];
  store.dispatch(
    setCartEditorialGroupsData({
      containers,
      campaignsScreenData: {},
      isNewUserScheduleView: false,
    }),
  );
  auction.mockResolvedValue([won('b', 1), won('a', 2)]);
  await store.dispatch(fetchSponsoredProductsForCart());
  expect(auction).toHaveBeenCalledWith(['a', 'b'], true);
  expect(selectSponsoredProductsForCart(store.getState())).toMatchObject([
    { sku: 'b' },
    { sku: 'a' },
  ]);
});

test('a sponsored product shows its current price, and is dropped when it leaves the catalogue', async () => {
  auction.mockResolvedValue([won('a', 1), won('b', 2)]);
  await store.dispatch(fetchSponsoredProducts({ categoryId: 'x', skus, topsortEnabled: true }));
  fillShelves(store.dispatch, [product('a', { amount: 12 })]);
  expect(listOf('x')).toMatchObject([
    { sku: 'a', amount: 12, locationAttributes: { auctionId: 'auction' } },
  ]);
});

test('a lane shows its sponsored products first, but keeps its order when it only ranks', async () => {
  ranking.mockResolvedValue([ranked('c', 1)]);
  const lane = (...switches: boolean[]) =>
    renderHookWithApp(() => useTopSortProducts('lane', shelf, ...switches), { store });
  const ranks = await lane(false, true);
  await vi.waitFor(() => expect(skusOf('lane')).toEqual(['c']));
  expect(ranks.result.current).toEqual({ products: shelf, hasTopsortData: false });
  const merged = (await lane(false, false, true)).result;
  const shown = merged.current;
  expect(shown).toMatchObject({
    products: [{ sku: 'c' }, { sku: 'a' }, { sku: 'b' }, { sku: 'd' }, { sku: 'e' }],
    hasTopsortData: true,
  });
  // A price change of another product must not render the lane again.
  act(() => fillShelves(store.dispatch, [...shelf, product('sold out', { amount: 12 })]));
  expect(merged.current).toBe(shown);
});

test('an ad that sells out is left out', async () => {
  auction.mockResolvedValue([won('a', 1), won('b', 2)]);
  await store.dispatch(fetchSponsoredProducts({ categoryId: 'x', skus, topsortEnabled: true }));
  fillShelves(store.dispatch, [product('a', { quantity: 0 }), product('b')]);
  expect(skusOf('x')).toEqual(['b']);
});

describe('a mounted lane', () => {
  const changeHub = () => act(() => void store.dispatch(updateHubState({ hubId: 'other' })));
  async function refreshUnchangedCatalogue() {
    act(() => fillShelves(store.dispatch, shelf));
    await wait(1000);
  }
  async function mountLane() {
    const { result } = await renderHookWithApp(() => useTopSortProducts('lane', shelf, true), {
      store,
    });
    return () => result.current.products[0]?.sku;
  }
  beforeEach(() => void auction.mockReset().mockResolvedValue([won('c', 1)]));

  test('fetches again for another hub, and ignores the response for the old one', async () => {
    const stale = Promise.withResolvers<ReturnType<typeof won>[]>();
    auction.mockReturnValueOnce(stale.promise);
    const first = await mountLane();
    changeHub();
    await wait(1000);
    stale.resolve([won('e', 1)]);
    await wait(1000);
    expect(first()).toBe('c');
    expect(auction).toHaveBeenCalledTimes(2);
  });

  test('fetches again with the first refresh after the hour', async () => {
    const first = await mountLane();
    auction.mockResolvedValue([won('d', 1)]);
    await refreshUnchangedCatalogue();
    await wait(HOUR_MS);
    expect(first()).toBe('c');
    await refreshUnchangedCatalogue();
    expect(first()).toBe('d');
    expect(auction).toHaveBeenCalledTimes(2);
  });

  test('retries a failure once per refresh', async () => {
    auction.mockRejectedValue(new Error('no auction'));
    await mountLane();
    for (const calls of [1, 2, 3]) {
      await wait(60_000);
      expect(auction).toHaveBeenCalledTimes(calls);
      await refreshUnchangedCatalogue();
    }
  });
});

test('prices and stock stay as they were when they cannot be refreshed', async () => {
  const fetchFields = vi.mocked(services.fetchDynamicProductFields);
  fetchFields.mockResolvedValueOnce({ data: undefined });
  const before = store.getState().products;
  const outcome = await store.dispatch(refreshProductDynamicFields());
  expect(outcome).toMatchObject({
    error: { message: 'Product dynamic fields could not be refreshed' },
  });
  expect(store.getState().products).toBe(before);
});

test.each([
  [
    'are stored after a switch of assortment',
    updateCurrentAssortment({ assortmentType: 'PLUS' }),
    7,
  ],
  ['are dropped after a move to another hub', updateHubState({ hubId: 'other' }), undefined],
])('prices that were requested for the core hub %s', async (_case, change, amount) => {
  store.dispatch(updateHubState({ hubId: 'core', inactiveHub: { hubId: 'plus' } }));
  const products = [{ sku: 'a', price: { amount: 7 }, inventory: { quantity: 1 } }];
  vi.mocked(services.fetchDynamicProductFields).mockImplementationOnce(async () => {
    store.dispatch(change);
    return { data: { availableCategories: { products } } as DynamicProductFieldsQuery };
  });
  await store.dispatch(refreshProductDynamicFields());
  expect(store.getState().products.productDynamicFields.a?.amount).toBe(amount);
});
