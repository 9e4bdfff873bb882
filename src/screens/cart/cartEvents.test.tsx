import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { addToCartAction } from '@/cart/cartActions';
import { selectCart } from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { openCartScreen } from '@/testing/openCartScreen';

const YOGHURT = 'Iogurte Grego Orvália 100 g';

test('the cart reports a view when it opens, when its units change and on return', async () => {
  const viewed = vi.spyOn(AnalyticsService, 'trackCartScreenViewed');
  const campaignTrackerArgs = { campaignId: 'breakfast' };
  const { store, skuOf } = await openCartScreen({
    units: { [YOGHURT]: 1 },
    params: { campaignTrackerArgs },
  });
  const sku = skuOf(YOGHURT);
  const location = { sourceScreen: 'Search' };
  const addOne = () =>
    act(async () => store.dispatch(addToCartAction({ sku, quantity: 1, location })));

  await addOne();
  expect(viewed.mock.lastCall).toMatchObject([{}, [sku, sku], campaignTrackerArgs, [{}, location]]);
  // A server response replaces the cart with an equal one.
  act(() => void store.dispatch(setCart(structuredClone(selectCart(store.getState())))));

  act(() => navigationRef.navigate('CartImportOtpValidationScreen'));
  await addOne();
  expect(viewed).toHaveBeenCalledTimes(2);
  act(() => navigationRef.goBack());
  await waitFor(() => expect(viewed).toHaveBeenCalledTimes(3));
  expect(viewed.mock.calls.map(([attributes]) => attributes)).toEqual([
    { 'Number of SKUs': 1, 'Order Value': 4.99 },
    { 'Number of SKUs': 2, 'Order Value': 9.98 },
    { 'Number of SKUs': 3, 'Order Value': 14.97 },
  ]);
});

test('the lane reports its campaign and first cards each time it scrolls into view', async () => {
  const campaignViewed = vi.spyOn(AnalyticsService, 'trackCampaignViewed');
  const tileViewed = vi.spyOn(AnalyticsService, 'trackProductTileViewed');
  const tileClicked = vi.spyOn(AnalyticsService, 'trackProductTileClicked');
  await openCartScreen({
    units: { [YOGHURT]: 2, 'Ketchup Temperê': 1 },
    flags: { showCartRecommendedProducts: { isEnabled: true } },
    params: { campaignTrackerArgs: { campaignId: 'breakfast' } },
  });
  await screen.findByText('Did you forget something?');
  const measure = vi.spyOn(Element.prototype, 'getBoundingClientRect');
  const scrollLaneTo = async (top: number) => {
    measure.mockClear().mockReturnValue(new DOMRect(0, top, 300, 200));
    await waitFor(() => expect(measure).toHaveBeenCalled());
  };
  expect(campaignViewed).not.toHaveBeenCalled();

  await scrollLaneTo(100);
  await waitFor(() => expect(campaignViewed).toHaveBeenCalledTimes(1));
  const [campaign, , skus = []] = campaignViewed.mock.lastCall ?? [];
  const lane = {
    campaignId: 'CART_RECOMMENDED_PRODUCTS',
    recommendationsAlgorithmModel: { 'Algo ID': '13' },
  };
  expect(campaign).toMatchObject({ ...lane, rowNumber: 2, positionNumber: 0 });
  const inView = tileViewed.mock.calls
    .filter((call) => call[2] === campaign)
    .flatMap(([sku]) => sku);
  expect(inView).toHaveLength(3);
  expect(skus).toEqual(expect.arrayContaining(inView));

  await scrollLaneTo(2000);
  await scrollLaneTo(100);
  await waitFor(() => expect(campaignViewed).toHaveBeenCalledTimes(2));

  const [card] = within(screen.getByTestId('swimlane-container')).getAllByTestId('product-card');
  await act(async () => void fireEvent.click(card as HTMLElement));
  expect(tileClicked.mock.calls).toMatchObject([
    [
      { 'Number of SKUs Out of Stock': 0 },
      [inView[0]],
      [{}],
      { ...lane, sourceScreen: 'CartScreen' },
    ],
  ]);
});
