import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { selectBundleRewards } from '@/cart/bundles/bundleSelectors';
import { selectCartSkuQuantity } from '@/cart/cartSelectors';
import { getProducts } from '@/catalog/inventory';
import { announce } from '@/platform/device/announce';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import LocalizedProductCardContainer from '../../card/LocalizedProductCardContainer';
import { BundleDetailsContainer } from './BundleDetailsContainer';

vi.mock(import('@/platform/device/announce'));

/** Shows the seeded bundle of a product, beside that product's card with `withCard`. */
async function showBundle(name: string, withCard = false) {
  const { store } = await openShop();
  const required = Object.values(selectBundleRewards(store.getState()))
    .map(({ titleElements }) => titleElements.reqs)
    .find((reqs) => reqs[0]?.name.startsWith(name));
  const skus = required?.map(({ sku }) => sku) ?? [];
  const [main] = getProducts(skus);
  if (!main) throw new Error(`No bundle of ${name}`);
  await renderWithApp(
    <>
      {withCard && <LocalizedProductCardContainer productData={{ ...main, compareAtPrice: 99 }} />}
      <BundleDetailsContainer sku={main.sku} onPressProduct={vi.fn<() => void>()} />
    </>,
    { store },
  );
  /** Presses a control, and waits until the cart holds `units` of each required product. */
  return async (control: HTMLElement, units: number[]) => {
    fireEvent.click(control);
    const inCart = () => skus.map((sku) => selectCartSkuQuantity(store.getState(), sku));
    await waitFor(() => expect(inCart()).toEqual(units));
  };
}

const add = () => screen.findByTestId('bundle-add-button');
const plus = () => screen.findByTestId('btn-plus-bundle');
const minus = () => screen.findByTestId('btn-minus-bundle');
const expectCount = (count: number) =>
  waitFor(() =>
    expect(screen.getByTestId('add-to-cart-button-bundle').textContent).toBe(`${count}`),
  );

test('a deal is taken up to its limit and given up; the card shows its offer', async () => {
  const press = await showBundle('Pizza Muçarela', true);
  screen.getByText('3 for 2');
  expect(screen.queryByTestId('discount-tag')).toBeNull();

  await press(await add(), [2]);
  vi.mocked(announce).mockClear();
  await press(await plus(), [4]);
  await expectCount(2);
  expect(vi.mocked(announce).mock.calls).toEqual([['You have 6 items added']]);
  // No further activation: the tag stays, and the discount returns.
  screen.getByText('3 for 2');
  screen.getByTestId('discount-tag');
  expect(screen.queryByRole('button', { name: 'Remove deal' })).toBeNull();

  await press(await minus(), [2]);
  await expectCount(1);
  await press(await plus(), [4]);
  await expectCount(2);
  await press(await plus(), [4]);
  screen.getByText('Maximum promotion limit');
});

test('secondary products come and go with the bundle, and have no steppers', async () => {
  const press = await showBundle('Linguiça Toscana');
  expect(screen.getAllByTestId('product-card')).toHaveLength(2);
  expect(screen.queryByTestId('add-to-cart-button')).toBeNull();
  await press(await add(), [2, 1]);
  await press(await minus(), [0, 0]);
  await add();
});

test('"Add" completes a started set, and the gift is earned', async () => {
  const press = await showBundle('Granola Mel');
  await press(screen.getAllByTestId('add-to-cart-button')[0] as HTMLElement, [1, 0]);
  expect(screen.queryByText(/^1x /)).toBeNull();
  await press(await add(), [1, 1]);
  await screen.findByText(/^1x R\$/);
  expect(screen.queryByTestId('btn-plus-bundle')).toBeNull();
});

test('a save-more deal climbs into its second round, and its cross ends it', async () => {
  const press = await showBundle('Água de Coco');
  await press(await add(), [2]);
  for (const units of [4, 6, 8]) {
    await press(await plus(), [units]);
    await expectCount(units);
  }
  const active = screen.getAllByRole('listitem').filter((row) => row.querySelector('svg'));
  expect(active.map((row) => row.textContent)).toEqual(['6 units-18% OFF']);

  await press(screen.getByRole('button', { name: 'Remove deal' }), [1]);
  await press(await add(), [2]);
});
