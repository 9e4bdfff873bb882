import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderWithApp } from '@/testing/renderWithApp';
import { Swimlane } from '@/ui/lanes/Swimlane';
import { ProductCardItem } from '../grid/ProductCardItem';
import { ProductCardsSwimlane, type ProductLaneHandle } from './ProductCardsSwimlane';

// Scroll-end events come from the ScrollView that only Metro substitutes, so they are sent by hand.
vi.mock('@/ui/lanes/Swimlane', { spy: true });

test.for([
  { topSortRank: 1, inLane: true, inGrid: true },
  { topSortRank: 0, inLane: false, inGrid: true },
  { topSortRank: undefined, inLane: false, inGrid: false },
])('the ad tag at rank $topSortRank', async ({ topSortRank, inLane, inGrid }) => {
  const milk = product('milk', { locationAttributes: { topSortRank } });
  const { rerender } = await renderWithApp(
    <ProductCardsSwimlane data={[milk]} adProductLabel="Ad" />,
  );
  expect(Boolean(screen.queryByText('Ad'))).toBe(inLane);
  rerender(<ProductCardItem data={milk} />);
  expect(Boolean(screen.queryByText('Ad'))).toBe(inGrid);
});

test("a card's press names the lane's screen, and See All is tracked", async () => {
  const store = createStore();
  const milk = product('milk', {
    brand: 'Orvália',
    locationAttributes: { sourceScreen: 'Other', auctionId: 'a1' },
  });
  fillShelves(store.dispatch, [milk]);
  const onPressItem = vi.fn<(...args: unknown[]) => void>();
  const onExpandPress = vi.fn<() => void>();
  const track = vi.spyOn(AnalyticsService, 'trackViewMoreCampaignClicked');
  const lane = { id: 'dairy', containerType: 'COLLECTION', index: 3, title: 'Dairy' };
  await renderWithApp(
    <ProductCardsSwimlane {...{ ...lane, onPressItem, onExpandPress }} data={[milk]} />,
    { store },
  );

  fireEvent.click(screen.getByText('Product milk'));
  const [pressed, location] = onPressItem.mock.calls[0] ?? [];
  expect(pressed).not.toHaveProperty('locationAttributes');
  expect(pressed).toMatchObject({ brand: 'Orvália' });
  expect(location).toEqual({ sourceScreen: 'ScreenUnderTest', auctionId: 'a1' });

  fireEvent.click(screen.getByText('See All'));
  await waitFor(() => expect(onExpandPress).toHaveBeenCalledWith('dairy', undefined, 3));
  expect(track.mock.calls).toEqual([[{ containerType: 'COLLECTION', campaignId: 'dairy' }]]);
});

test('a run of scrolls is tracked once, two seconds after the last', async () => {
  const track = vi.spyOn(AnalyticsService, 'trackSwimlaneScroll');
  await renderWithApp(
    <ProductCardsSwimlane id="dairy" containerType="COLLECTION" data={[product('milk')]} />,
  );
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());

  for (const pauseMs of [1000, 1000, 1999]) {
    vi.mocked(Swimlane).mock.lastCall?.[0].onScrollPositionChange?.({} as never);
    vi.advanceTimersByTime(pauseMs);
  }
  expect(track).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(track.mock.calls).toEqual([[{ containerType: 'COLLECTION', campaignId: 'dairy' }]]);
});

test.for([
  { place: 'in sight', top: 100, late: 'a b c e d', soldOut: 'a b c e d' },
  { place: 'below the window', top: 5000, late: 'e a b c d', soldOut: 'e a c d' },
])('late ads and a sold-out product in a lane $place', async ({ top, late, soldOut }) => {
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(
    new DOMRect(0, top, 300, 280),
  );
  const store = createStore();
  const products = ['a', 'b', 'c', 'd', 'e'].map((sku) => product(sku));
  fillShelves(store.dispatch, products);
  const lane = createRef<ProductLaneHandle>();
  const show = (data: typeof products) => (
    <ProductCardsSwimlane ref={lane} id="dairy" topSortEnabled data={data} />
  );
  const { rerender } = await renderWithApp(show(products), { store });
  const order = () =>
    lane.current
      ?.getData()
      .map(({ sku }) => sku)
      .join(' ');

  const ad = product('e', { locationAttributes: { topSortRank: 1 } });
  act(() => {
    store.dispatch(fetchSponsoredProducts.fulfilled([ad], 'first', { categoryId: 'dairy' }));
  });
  await waitFor(() => expect(order()).toBe(late));
  rerender(show(products.filter(({ sku }) => sku !== 'b')));
  await waitFor(() => expect(order()).toBe(soldOut));
});
