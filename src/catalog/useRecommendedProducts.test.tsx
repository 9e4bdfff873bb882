import { ApolloClient, ApolloLink, InMemoryCache, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { setupStore } from '@/app/store';
import { updateHubState } from '@/state/hub/hubSlice';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { fillShelves, product } from '@/testing/products';
import {
  type PredictionAlgorithm,
  PredictionAlgorithms,
  useRecommendedProducts,
} from './useRecommendedProducts';

vi.mock('@react-navigation/native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  useIsFocused: vi.fn<() => boolean>(),
}));

const { DidYouForgetSomething, SimilarItems } = PredictionAlgorithms;

let store: ReturnType<typeof setupStore>;
let asked: { operation?: string; variables: Record<string, unknown> }[];
let answers: Record<string, object | undefined>;

const link = new ApolloLink(({ operationName = '', variables }) => {
  asked.push({ operation: operationName, variables });
  return new Observable((observer) => {
    const data = answers[operationName];
    if (!data) return observer.error(new Error(`${operationName} failed`));
    observer.next({ data });
    observer.complete();
  });
});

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
  asked = [];
  vi.mocked(useIsFocused).mockReturnValue(true);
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
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ApolloProvider client={client}>{children}</ApolloProvider>
    </Provider>
  );
  return renderHook(
    ({ skus = ['x'], algorithm = SimilarItems, onLoadCompleted, refetchOnFocus }: Props) =>
      useRecommendedProducts(skus, algorithm, onLoadCompleted, refetchOnFocus),
    { wrapper, initialProps },
  );
}

test.each([
  ['won by one', auction(true, 'c', 'sold out'), ['c', 'a', 'b'], ['c']],
  ['not held', auction(false, 'c'), ['a', 'b', 'c'], []],
  ['failed', undefined, ['a', 'b', 'c'], []],
])('recommends what is in stock, with the auction %s', async (_case, TopSortInfo, skus, ads) => {
  answers = {
    GetAlgorithmPredictions: predictions('a', 'sold out', 'unknown', 'b', 'c'),
    TopSortInfo,
  };
  const { result } = recommend({});
  await waitFor(() => expect(result.current.products.map(({ sku }) => sku)).toEqual(skus));
  expect(asked[1]).toEqual({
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
])('asks algorithm %s in its own way', async (algorithm, filters) => {
  answers = {};
  const { result } = recommend({ skus: ['a', '', 'b'], algorithm });
  await waitFor(() => expect(result.current.error).toBeDefined());
  expect(asked).toEqual([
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

test('asks again for other skus, or each time the screen comes back', async () => {
  answers = { GetAlgorithmPredictions: predictions('a'), TopSortInfo: auction(false) };
  const predictionsAsked = () =>
    asked.filter(({ operation }) => operation === 'GetAlgorithmPredictions').length;

  const page = recommend({ skus: ['x'] });
  page.rerender({ skus: ['x'] });
  await waitFor(() => expect(page.result.current.products).toHaveLength(1));
  expect(predictionsAsked()).toBe(1);
  page.rerender({ skus: ['y'] });
  await waitFor(() => expect(predictionsAsked()).toBe(2));
  page.unmount();

  const cart = recommend({ refetchOnFocus: true });
  vi.mocked(useIsFocused).mockReturnValue(false);
  cart.rerender({ refetchOnFocus: true, skus: ['z'] });
  await waitFor(() => expect(cart.result.current.products).toHaveLength(1));
  expect(predictionsAsked()).toBe(3);
  vi.mocked(useIsFocused).mockReturnValue(true);
  cart.rerender({ refetchOnFocus: true });
  await waitFor(() => expect(predictionsAsked()).toBe(4));
});

test('tells once that the list is complete', async () => {
  answers = { GetAlgorithmPredictions: predictions('a', 'b'), TopSortInfo: auction(true, 'b') };
  const onLoadCompleted = vi.fn<(products: InventoryProduct[]) => void>();
  const { rerender } = recommend({ onLoadCompleted });
  await waitFor(() => expect(onLoadCompleted).toHaveBeenCalled());
  rerender({ onLoadCompleted, skus: ['y'] });
  await waitFor(() => expect(asked).toHaveLength(4));
  expect(onLoadCompleted.mock.calls.map(([found]) => found.map(({ sku }) => sku))).toEqual([
    ['b', 'a'],
  ]);
});
