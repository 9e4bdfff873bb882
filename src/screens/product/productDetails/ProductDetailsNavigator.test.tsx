import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { addToCartAction } from '@/cart/cartActions';
import { getProducts } from '@/catalog/inventory';
import { selectProductStaticFields } from '@/catalog/productsSelectors';
import { setProductStaticFields } from '@/catalog/productsSlice';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { CartQuantityContext } from '@/ui';
import { ProductDetailsNavigator } from './ProductDetailsNavigator';

const campaignTrackerArgs = { campaignId: 'summer' };
const named = (start: string) => (product: InventoryProduct) => product.name.startsWith(start);

const PageWithCart = () => (
  <CartQuantityContext value={1}>
    <ProductDetailsNavigator />
  </CartQuantityContext>
);

/** Opens a page with a stale price, as a card of an old list would. */
async function openPage(
  matches: (product: InventoryProduct) => boolean,
  { city, failing = [] }: { city?: string; failing?: string[] } = {},
) {
  const { store, control } = await openShop({ city });
  for (const operation of failing) control('add-fault', { kind: 'graphql-error', operation });
  const product = getProducts(Object.keys(selectProductStaticFields(store.getState()))).find(
    matches,
  );
  if (!product) throw new Error('The shop has no such product');
  const app = await renderWithApp(<></>, {
    store,
    screens: { ProductDetailsStack: PageWithCart, CartScreen: () => null },
  });
  act(() =>
    navigationRef.navigate('ProductDetailsStack', {
      screen: 'ProductDetailsScreen',
      params: { product: { ...product, amount: 999 }, campaignTrackerArgs },
    }),
  );
  await screen.findByTestId('pdp-product-name');
  return { ...app, product };
}

test('a plain product shows its live price, one point, and neither description nor dots', async () => {
  await openPage(named('Sacola de Papel'));
  await screen.findByText('Earn 1 point/unit');
  await screen.findByText(/^Imagens meramente ilustrativas/);
  expect(screen.getByTestId('pdp-product-price').textContent).toMatch(/^R\$\s0,49/);
  expect(screen.queryByTestId('pdp-product-description')).toBeNull();
  expect(screen.queryByRole('img', { name: /^Picture/ })).toBeNull();
});

test('the disclaimer can be scrolled clear of the cart button', async () => {
  await openPage(named('Sacola de Papel'));
  const stylesAbove = (element: Element | null): CSSStyleDeclaration[] =>
    element ? [getComputedStyle(element), ...stylesAbove(element.parentElement)] : [];
  const button = stylesAbove(screen.getByRole('button', { name: 'Cart, 1' })).find(
    ({ position }) => position === 'absolute',
  );
  const disclaimer = await screen.findByText(/^Imagens meramente ilustrativas/);
  const rooms = stylesAbove(disclaimer).map(({ paddingBottom }) => parseFloat(paddingBottom) || 0);
  const buttonTop = parseFloat(button?.bottom ?? '') + parseFloat(button?.height ?? '');
  expect(Math.max(...rooms)).toBeGreaterThan(buttonTop);
});

test("a product without points has no pill, and the disclaimer is the country's", async () => {
  await openPage(named('Fórmula'), { city: 'Mexico City' });
  await screen.findByTestId('pdp-product-description');
  await screen.findByText(/^Imágenes ilustrativas/);
  expect(screen.queryByTestId('product-loyalty-points')).toBeNull();
});

test('when details and a lane fail, the rest of the page stands', async () => {
  await openPage(named('Banana'), { failing: ['singleProduct', 'GetAlgorithmPredictions'] });
  await screen.findByText('Often Bought With');
  expect(screen.queryByText('Similar Items')).toBeNull();
  expect(screen.queryByTestId('swimlane-placeholder')).toBeNull();
  expect(screen.queryByTestId('pdp-product-description')).toBeNull();
});

test('a recommendation opens a second page without the campaign; the cart closes both', async () => {
  const viewed = vi.spyOn(AnalyticsService, 'trackProductDetailPageViewed');
  const clicked = vi.spyOn(AnalyticsService, 'trackProductTileClicked');
  const { store, product, openRoutes } = await openPage(named('Cerveja'));
  await screen.findByText(/^Alcohol [\d.]+% by Volume$/);
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();

  const [card] = await screen.findAllByTestId('product-card-similar-products');
  fireEvent.click(card as HTMLElement);
  fireEvent.click(card as HTMLElement);
  await screen.findByRole('button', { name: 'Back' });
  await waitFor(() => expect(viewed).toHaveBeenCalledTimes(2));
  expect(viewed.mock.calls.map(([, , campaign]) => campaign)).toEqual([
    campaignTrackerArgs,
    undefined,
  ]);
  expect(clicked.mock.calls.map(([, , , campaign]) => campaign)).toEqual([campaignTrackerArgs]);

  act(() => store.dispatch(addToCartAction({ sku: product.sku, location: {} })));
  fireEvent.click(screen.getAllByText('Cart').at(-1) as HTMLElement);
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
});

test.each([
  // Its tiers are 2, 4 and 6, and ten of them use 20 units.
  ['Água de Coco Pomarim', 22, [22, 21, 20, 18]],
  // Two sets of 2 are the limit.
  ['Pizza Muçarela Invernim', 7, [3, 2, 1]],
])("the stepper of %s's deal also counts what exceeds its limit", async (name, units, numbers) => {
  const { store, product } = await openPage(named(name));
  const { sku } = product;
  act(() => store.dispatch(addToCartAction({ sku, location: {}, quantity: units })));
  const number = () => screen.queryByTestId('add-to-cart-button-bundle')?.textContent;
  await waitFor(() => expect(number()).toBe(String(numbers[0])));
  for (const next of numbers.slice(1)) {
    fireEvent.click(screen.getByTestId('btn-minus-bundle'));
    // oxlint-disable-next-line no-await-in-loop
    await waitFor(() => expect(number()).toBe(String(next)));
  }
});

test('a product that the store does not sell is not called back soon', async () => {
  const { store, product } = await openPage(named('Banana'));
  const { [product.sku]: _gone, ...others } = selectProductStaticFields(store.getState());
  act(() => void store.dispatch(setProductStaticFields(others)));
  await screen.findByText('Not available');
  expect(screen.queryByText('Back soon')).toBeNull();
});
