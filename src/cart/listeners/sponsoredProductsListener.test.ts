import { beforeEach, expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { product } from '@/testing/products';

const { fulfilled, pending, rejected } = fetchSponsoredProducts;
const place = (topSortRank: number) => ({ topSortRank, auctionId: 'auction' });
const row = [1, 2].map((rank) => product(`p${rank}`, { locationAttributes: place(rank) }));
const request = { categoryId: 'dairy' };

beforeEach(clearRecordedCalls);

test('each response tracks its products as viewed, a failure the previous ones', () => {
  const { dispatch } = setupStore();
  const views = () => recordedCalls('analytics').map(({ args }) => args);
  const seen = [
    [['p1'], [place(1)]],
    [['p2'], [place(2)]],
  ];
  dispatch(pending('first', request));
  dispatch(rejected(new Error('down'), 'first', request));
  expect(views()).toEqual([]);
  dispatch(pending('second', request));
  dispatch(fulfilled(row, 'second', request));
  expect(views()).toEqual(seen);
  dispatch(pending('third', request));
  dispatch(rejected(new Error('down'), 'third', request));
  expect(views()).toEqual([...seen, ...seen]);
  dispatch(pending('fourth', request));
  dispatch(fulfilled([], 'fourth', request));
  expect(views()).toHaveLength(4);
});
