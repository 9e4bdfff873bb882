import { act, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { setupStore } from '@/app/store';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { updateHubState } from '@/state/hub/hubSlice';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { connectServer } from '@/testing/connectServer';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import {
  type PredictionAlgorithm,
  PredictionAlgorithms,
  useRecommendedProducts,
} from './useRecommendedProducts';

const { DidYouForgetSomething, SimilarItems } = PredictionAlgorithms;

let store: ReturnType<typeof setupStore>;
let server: ReturnType<typeof connectServer>;
/** The data of each operation; one without an entry fails. */
let responses: Record<string, object | undefined>;

const requests = () =>
  server.operations
    .filter(({ name }) => ['GetAlgorithmPredictions', 'TopSortInfo'].includes(name))
    .map(({ name, variables }) => ({ operation: name, variables }));

const predictions = (...skus: string[]) => ({
  getAlgorithmPredictions: skus.map((sku) => ({ sku })),
});
const auction = (activated: boolean, ...winners: string[]) => ({
  topSortInfo: {
    activated,
    skuList: null,
    auctionId: 'auction',
    products: winners.map((sku, index) => ({ sku, topSortRank: index + 1, resolvedBidId: 'bid' })),
  },
});

beforeEach(() => {
  server = connectServer();
  server.intercept('*', ({ name }) =>
    Response.json(responses[name] ? { data: responses[name] } : { errors: [{ message: 'Down' }] }),
  );
  store = setupStore();
  store.dispatch(updateHubState({ hubId: 'hub' }));
  store.dispatch(updateFeatureFlags({ campaignTopSorted: { isEnabled: true } }));
  const sku = ['a', 'b', 'c'].map((name) => product(name));
  fillShelves(store.dispatch, [...sku, product('sold out', { quantity: 0 })]);
});

interface Props {
  skus?: string[];
  algorithm?: PredictionAlgorithm;
  onLoadCompleted?: (products: InventoryProduct[]) => void;
  refetchOnFocus?: boolean;
}

function recommend(initialProps: Props) {
  return renderHookWithApp(
    ({ skus = ['x'], algorithm = SimilarItems, onLoadCompleted, refetchOnFocus }: Props) =>
      useRecommendedProducts(skus, algorithm, onLoadCompleted, refetchOnFocus),
    { store, initialProps, screens: { CartScreen: () => null } },
  );
}

test.each([
  ['won by one', auction(true, 'c', 'sold out'), ['c', 'a', 'b'], ['c']],
  ['not held', auction(false, 'c'), ['a', 'b', 'c'], []],
  ['failed', undefined, ['a', 'b', 'c'], []],
])('recommends what is in stock, with the auction %s', async (_case, TopSortInfo, skus, ads) => {
  responses = {
    GetAlgorithmPredictions: predictions('a', 'sold out', 'unknown', 'b', 'c'),
    TopSortInfo,
  };
  const { result } = await recommend({});
  await waitFor(() => expect(result.current.products.map(({ sku }) => sku)).toEqual(skus));
  expect(requests()[1]).toEqual({
    operation: 'TopSortInfo',
    variables: { skuList: ['a', 'b', 'c'], isActive: true },
  });
  const sponsored = result.current.products.filter((found) => found.locationAttributes?.auctionId);
  expect(sponsored.map(({ sku }) => sku)).toEqual(ads);
});

test.each([
  [DidYouForgetSomething, [{ id: 'sku_list', value: 'a,b' }]],
  [
    SimilarItems,
    [
      { id: 'sku', value: 'a' },
      { id: 'sku', value: 'b' },
    ],
  ],
])('sends the filters of algorithm %s', async (algorithm, filters) => {
  responses = {};
  const { result } = await recommend({ skus: ['a', '', 'b'], algorithm });
  await waitFor(() => expect(result.current.error).toBeDefined());
  expect(requests()).toEqual([
    {
      operation: 'GetAlgorithmPredictions',
      variables: {
        getAlgorithmPredictionsId: algorithm,
        getAlgorithmPredictionsFilterValues: [
          { id: 'hub_name', value: 'hub' },
          { id: 'number_of_products', value: '50' },
          ...filters,
        ],
      },
    },
  ]);
});

test('refetches for other skus, or each time the screen comes back', async () => {
  responses = { GetAlgorithmPredictions: predictions('a'), TopSortInfo: auction(false) };
  const predictionRequests = () => server.variablesOf('GetAlgorithmPredictions').length;

  const page = await recommend({ skus: ['x'] });
  page.rerender({ skus: ['x'] });
  await waitFor(() => expect(page.result.current.products).toHaveLength(1));
  expect(predictionRequests()).toBe(1);
  page.rerender({ skus: ['y'] });
  await waitFor(() => expect(predictionRequests()).toBe(2));
  page.unmount();

  const cart = await recommend({ refetchOnFocus: true });
  act(() => navigationRef.navigate('CartScreen'));
  cart.rerender({ refetchOnFocus: true, skus: ['z'] });
  await waitFor(() => expect(cart.result.current.products).toHaveLength(1));
  expect(predictionRequests()).toBe(3);
  act(() => navigationRef.goBack());
  cart.rerender({ refetchOnFocus: true });
  await waitFor(() => expect(predictionRequests()).toBe(4));
});

test('calls onLoadCompleted once', async () => {
  responses = { GetAlgorithmPredictions: predictions('a', 'b'), TopSortInfo: auction(true, 'b') };
  const onLoadCompleted = vi.fn<(products: InventoryProduct[]) => void>();
  const { rerender } = await recommend({ onLoadCompleted });
  await waitFor(() => expect(onLoadCompleted).toHaveBeenCalled());
  rerender({ onLoadCompleted, skus: ['y'] });
  await waitFor(() => expect(requests()).toHaveLength(4));
  expect(onLoadCompleted.mock.calls.map(([found]) => found.map(({ sku }) => sku))).toEqual([
    ['b', 'a'],
  ]);
});

test('the first products wait for their ads, later ones do not', async () => {
  responses = { GetAlgorithmPredictions: predictions('a', 'b') };
  const auctions = [Promise.withResolvers<Response>(), Promise.withResolvers<Response>()];
  let held = 0;
  server.intercept('TopSortInfo', () => auctions[held++]?.promise ?? Response.error());
  const { result, rerender } = await recommend({});
  await waitFor(() => expect(result.current.isWaitingForAds).toBe(true));
  auctions[0]?.resolve(Response.json({ data: auction(true, 'b') }));
  await waitFor(() => expect(result.current.isWaitingForAds).toBe(false));
  expect(result.current.products.map(({ sku }) => sku)).toEqual(['b', 'a']);

  responses = { GetAlgorithmPredictions: predictions('b') };
  rerender({ skus: ['y'] });
  await waitFor(() => expect(held).toBe(2));
  expect(result.current.isWaitingForAds).toBe(false);
});

test('a cart whose products come late is asked for with these, and not again for each change', async () => {
  responses = { GetAlgorithmPredictions: predictions('a') };
  const cart = { algorithm: DidYouForgetSomething, refetchOnFocus: true };
  const { result, rerender } = await recommend({ ...cart, skus: [] });
  rerender({ ...cart, skus: ['x'] });
  rerender({ ...cart, skus: ['x', 'y'] });
  await waitFor(() => expect(result.current.products).toHaveLength(1));
  const asked = requests().flatMap(({ variables }) => JSON.stringify(variables));
  expect(asked.filter((text) => text.includes('"x"'))).not.toHaveLength(0);
  expect(asked.filter((text) => text.includes('x,y'))).toHaveLength(0);
});
