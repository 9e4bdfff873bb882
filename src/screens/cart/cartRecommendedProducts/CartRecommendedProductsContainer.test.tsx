import { act, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { EditorialGroupsData } from '@/catalog/editorials/editorialRecords';
import { setCartEditorialGroupsData } from '@/catalog/editorials/editorialsSlice';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderWithApp } from '@/testing/renderWithApp';
import { CartRecommendedProductsContainer } from './CartRecommendedProductsContainer';

const named = (...names: string[]) => names.map((name) => product(name, { name }));
const offers = named('a', 'b', 'c', 'd', 'e');
const ads = named('x', 'y', 'z');
const none = () => {};

test.each<[string, { earlier?: number; afterMs: number; count: number; shown: string }]>([
  ['that come at once stand first', { afterMs: 500, count: 2, shown: 'x y a b c d e' }],
  ['that fail at once leave no gap', { afterMs: 500, count: 0, shown: 'a b c d e' }],
  ['that come late move no card', { afterMs: 2000, count: 2, shown: 'x y e a b c d' }],
  [
    'that come late beside earlier ones move no card',
    { earlier: 2, afterMs: 2000, count: 3, shown: 'x y a b c d e' },
  ],
])('ads %s', async (_case, { earlier = 0, afterMs, count, shown }) => {
  const store = createStore();
  fillShelves(store.dispatch, [...offers, ...ads]);
  const campaignsWidgetData = [{ id: 'cart', products: ads }];
  const containers = [{ campaignsWidgetData }];
  const rows = { containers, campaignsScreenData: {} } as unknown as EditorialGroupsData;
  store.dispatch(setCartEditorialGroupsData(rows));
  const request = { categoryId: 'cart' };
  const respond = (found: number) =>
    store.dispatch(fetchSponsoredProducts.fulfilled(ads.slice(0, found), 'id', request));
  if (earlier) respond(earlier);
  store.dispatch(fetchSponsoredProducts.pending('id', request));
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());

  await renderWithApp(
    <CartRecommendedProductsContainer
      data={offers}
      showLoading={false}
      isLocked={false}
      onProductCardPress={none}
      onContinueToCheckoutButtonPress={none}
      onCartButtonPress={none}
      onClose={none}
    />,
    { store },
  );
  await act(() => vi.advanceTimersByTimeAsync(afterMs));
  act(() => void respond(count));
  const names = screen.getAllByTestId('product-card').map((card) => card.textContent.charAt(0));
  expect(names.join(' ')).toBe(shown);
});
