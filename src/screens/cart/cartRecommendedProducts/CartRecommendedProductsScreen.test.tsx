import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectProductsBySkus } from '@/catalog/inventorySelectors';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { CartRecommendedProductsScreen } from './CartRecommendedProductsScreen';

/** The key of the ads while no campaign is scheduled for the cart. */
const request = { categoryId: '' };

test.each([0, 2, 3])('%i ads that arrive late move no card but the last ones', async (count) => {
  const { store, world } = await openShop();
  store.dispatch(fetchSponsoredProducts.pending('auction', request));
  const skus = [...(world.offers.get('hub-br-sao-paulo')?.keys() ?? [])].slice(0, 12);
  const products = [...selectProductsBySkus(store.getState(), skus)];
  const ads = products.splice(0, count);
  await renderWithApp(<CartRecommendedProductsScreen />, {
    store,
    params: { recommendedProducts: products },
  });
  const titles = () => screen.getAllByTestId('product-card').map(({ textContent }) => textContent);
  const before = titles();
  act(() => void store.dispatch(fetchSponsoredProducts.fulfilled(ads, 'auction', request)));
  // The row of placeholders is gone, and three cards stand in its place.
  expect(titles().slice(3)).toEqual(before.slice(0, before.length - 3 + count));
});
