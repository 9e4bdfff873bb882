import { fireEvent, screen } from '@testing-library/react';
import { Profiler } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { addToCartAction } from '@/cart/cartActions';
import { selectCart } from '@/cart/cartSelectors';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import Card, { type LocalizedProductCardContainerProps } from './LocalizedProductCardContainer';

afterEach(() => void vi.useRealTimers());

interface Setup extends Partial<LocalizedProductCardContainerProps> {
  fields?: Partial<InventoryProduct>;
  inCart?: number;
  params?: object;
}

async function showCard({ fields, inCart, params, ...props }: Setup = {}) {
  const milk = product('milk', fields);
  const store = createStore();
  fillShelves(store.dispatch, [milk, product('tea')]);
  if (inCart) store.dispatch(addToCartAction({ sku: 'milk', location: {}, quantity: inCart }));
  const app = await renderWithApp(<Card productData={milk} {...props} />, { store, params });
  vi.useFakeTimers();
  return { ...app, units: (sku = 'milk') => selectCart(store.getState())[sku] ?? [] };
}

/** The batching delay and the frame after it. */
const flush = () => wait(220);

function tap(signs: string) {
  for (const sign of signs) {
    const name = sign === '+' ? /^Add / : /^Remove /;
    fireEvent.click(screen.getAllByRole('button', { name })[0] as HTMLElement);
  }
}
const shownCount = () => screen.queryByTestId('add-to-cart-button-value')?.textContent ?? '0';

test.for([
  { taps: '+++', inCart: 0, after: 3, additions: 1 },
  { taps: '++-', inCart: 0, after: 1, additions: 1 },
  { taps: '+-', inCart: 0, after: 0, additions: 0 },
  { taps: '--', inCart: 3, after: 1, additions: 0 },
  { taps: '+++++', inCart: 1, fields: { quantity: 3 }, after: 3, additions: 1 },
  { taps: '+++++', inCart: 0, fields: { maxQuantitySold: 2 }, after: 2, additions: 1 },
])('the taps $taps on $inCart units leave $after', async ({ taps, after, additions, ...setup }) => {
  const onAddToCart = vi.fn<() => void>();
  const { units } = await showCard({ ...setup, onAddToCart });
  for (const sign of taps) {
    tap(sign);
    await wait(150);
  }
  expect(units()).toHaveLength(setup.inCart);
  await flush();
  expect(units()).toHaveLength(after);
  expect(shownCount()).toBe(String(after));
  expect(onAddToCart).toHaveBeenCalledTimes(additions);
});

test('a tap shows at once, and reaches its own product after the cell was recycled', async () => {
  const { rerender, units } = await showCard();
  tap('+');
  expect(shownCount()).toBe('1');
  rerender(<Card productData={product('tea')} />);
  expect(shownCount()).toBe('0');
  await flush();
  expect([units().length, units('tea').length]).toEqual([1, 0]);
});

test.for([
  { props: {}, campaignId: 'of the route' },
  { props: { campaignId: 'of the card' }, campaignId: 'of the card' },
])('an addition names its screen and the campaign $campaignId', async ({ props, campaignId }) => {
  const track = vi.spyOn(AnalyticsService, 'trackAddToCart');
  const { units } = await showCard({
    ...props,
    locationAttributes: Object.freeze({ topSortRank: 2 }),
    params: { campaignTrackerArgs: { campaignId: 'of the route' } },
  });
  tap('+');
  await wait(3000);
  expect(units()).toMatchObject([{ topSortRank: 2, sourceScreen: 'ScreenUnderTest' }]);
  expect(track.mock.calls[0]).toContainEqual(expect.objectContaining({ campaignId }));
});

test('at the limit plus explains itself, and minus still works', async () => {
  const { units } = await showCard({ fields: { maxQuantitySold: 2 }, inCart: 2 });
  tap('+');
  fireEvent.click(screen.getByText('Max Quantity'));
  await wait(1000);
  tap('-');
  await flush();
  expect(units()).toHaveLength(1);
});

test('a sold-out card opens but cannot be added, and hides its discount', async () => {
  const onPress = vi.fn<() => void>();
  const { units } = await showCard({ fields: { quantity: 0, compareAtPrice: 20 }, onPress });
  tap('+');
  await flush();
  expect(units()).toEqual([]);
  expect(screen.queryByTestId('discount-tag')).toBeNull();
  fireEvent.click(screen.getByText('Back soon'));
  expect(onPress).toHaveBeenCalledOnce();
});

test('a product that has left the catalogue does not open', async () => {
  const onPress = vi.fn<() => void>();
  await showCard({ productData: product('gone'), onPress });
  fireEvent.click(screen.getByText('Not available'));
  expect(onPress).not.toHaveBeenCalled();
});

test('a tap does not render the card beside it', async () => {
  const { rerender, units } = await showCard();
  const onRender = vi.fn<() => void>();
  rerender(
    <>
      <Card productData={product('milk')} />
      <Profiler id="tea" onRender={onRender}>
        <Card productData={product('tea')} />
      </Profiler>
    </>,
  );
  await wait(1000);
  onRender.mockClear();
  tap('+');
  await flush();
  expect(units()).toHaveLength(1);
  expect(onRender).not.toHaveBeenCalled();
});
