import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderWithApp } from '@/testing/renderWithApp';
import { SponsoredProducts } from './SponsoredProducts';

const { pending, fulfilled, rejected } = fetchSponsoredProducts;
const request = { categoryId: 'dairy' };
const ads = ['milk', 'butter'].map((sku, index) =>
  product(sku, { locationAttributes: { topSortRank: index + 1, auctionId: 'a1' } }),
);

const names = () => screen.queryAllByTestId('product-card-title').map((name) => name.textContent);

async function showSponsoredRow(skus = ['milk']) {
  const store = createStore();
  fillShelves(store.dispatch, ads);
  store.dispatch(pending('first', request));
  const onPress = vi.fn<() => void>();
  await renderWithApp(
    <div data-testid="row">
      <SponsoredProducts categoryId="dairy" skus={skus} onProductCardPress={onPress} />
    </div>,
    { store },
  );
  const settle = (outcome: Parameters<typeof store.dispatch>[0]) =>
    act(async () => void store.dispatch(outcome));
  return { settle, onPress, row: screen.getByTestId('row') };
}

test('the sponsored row keeps its place until the ads arrive, and a press names the auction', async () => {
  const { settle, onPress, row } = await showSponsoredRow();
  expect(row.children).toHaveLength(1);
  expect(names()).toEqual([]);

  await settle(fulfilled(ads, 'first', request));
  expect(names()).toEqual(['Product milk', 'Product butter']);
  expect(screen.getAllByText('Ad')).toHaveLength(2);

  fireEvent.click(screen.getByText('Product butter'));
  expect(onPress.mock.lastCall).toMatchObject([
    { sku: 'butter' },
    { topSortRank: 2, auctionId: 'a1' },
    undefined,
    undefined,
  ]);
});

test.for([
  { when: 'there are no ads', outcome: fulfilled([], 'first', request) },
  { when: 'the request fails', outcome: rejected(new Error('down'), 'first', request) },
  { when: 'the category is empty', outcome: fulfilled(ads, 'first', request), skus: [] },
])('the sponsored row leaves no gap when $when', async ({ outcome, skus }) => {
  const { settle, row } = await showSponsoredRow(skus);
  await settle(outcome);
  expect(row.children).toHaveLength(0);
});
