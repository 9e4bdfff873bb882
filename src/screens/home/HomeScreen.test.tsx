import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import * as catalogServices from '@/api/services/catalog';
import { setCart, setCartProductsBeforeAutoUpdate } from '@/cart/cartSlice';
import { useCartCorrection } from '@/cart/useCartCorrection';
import { setEditorialGroupsDataLoading } from '@/catalog/editorials/editorialsSlice';
import {
  clearProductsState,
  setProductDynamicFields,
  setProductStaticFields,
  setProductsCategoriesMap,
} from '@/catalog/productsSlice';
import { useEditorialGroups } from '@/catalog/schedules/useEditorialGroups';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { braze } from '@/platform/services/braze';
import { fetchHubEta } from '@/session/hubLookups';
import { saveMobileVerificationModalPreference } from '@/session/mobileVerificationPreference';
import { defaultFeatureFlags } from '@/state/flags/defaultFeatureFlags';
import { updateCurrentAssortmentSwitching, updateHubState } from '@/state/hub/hubSlice';
import {
  incrementIsCartAutoUpdated,
  incrementIsHubUpdated,
  setIsHubIdValid,
  setShowSuperTovuUnavailableModal,
} from '@/state/session/sessionSlice';
import { createStore } from '@/testing/createStore';
import { press } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { HomeScreen } from './HomeScreen';

type Shop = Awaited<ReturnType<typeof openShop>>;

const NOTICES_DELAY_MS = 2000;
const skeleton = () => screen.queryByRole('progressbar', { name: 'Loading' });

function Schedules() {
  useEditorialGroups();
  return null;
}

function CartCorrections() {
  useCartCorrection();
  return null;
}

async function showHome(shop: Shop, { hasSchedules = false } = {}) {
  await shop.store.dispatch(fetchHubEta());
  return renderWithApp(
    <>
      {hasSchedules && <Schedules />}
      <HomeScreen />
    </>,
    { store: shop.store },
  );
}

let shop: Shop;
beforeEach(async () => {
  shop = await openShop();
  shop.control('set-doors', { doors: 'open' });
  vi.useFakeTimers({
    shouldAdvanceTime: true,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
});
afterEach(() => void vi.useRealTimers());

describe('the skeleton', () => {
  test('lifts after ten seconds when the first banner never loads', async () => {
    await showHome(shop, { hasSchedules: true });
    await screen.findByTestId('egg-banner-carousel');
    await wait(2000);
    expect(skeleton()).toBeTruthy();
    await wait(8000);
    expect(skeleton()).toBeNull();
  });

  test('gives way to the error banner after ten seconds when the schedule gets no response', async () => {
    shop.intercept('GetCurrentNewUserHomeSchedule', () => new Promise(() => {}));
    await showHome(shop, { hasSchedules: true });
    await wait(9000);
    expect(skeleton()).toBeTruthy();
    await wait(1500);
    expect(skeleton()).toBeNull();
    screen.getByText('Whoops!');
  });

  test('lifts from an empty schedule once that has loaded, and not before', async () => {
    await showHome(shop);
    expect(skeleton()).toBeTruthy();
    act(() => void shop.store.dispatch(setEditorialGroupsDataLoading(true)));
    act(() => void shop.store.dispatch(setEditorialGroupsDataLoading(false)));
    expect(skeleton()).toBeNull();
  });

  test('gives way to the error banner, whose button loads the feed', async () => {
    const recover = shop.intercept('GetCurrentNewUserHomeSchedule', () =>
      Response.json({ errors: [{ message: 'Unavailable' }] }),
    );
    await showHome(shop, { hasSchedules: true });
    await screen.findByText('Whoops!');
    expect(skeleton()).toBeNull();

    recover();
    shop.operations.length = 0;
    await press('Refresh page');
    await screen.findByTestId('egg-banner-carousel');
    const sent = shop.operations.map(({ name }) => name);
    expect(sent).toContain('hubEtaByCoordinatesFromHubConfig');
    expect(sent).not.toContain('activeOrders');
  });

  test('gives way to the error banner without a catalogue, and its button loads that too', async () => {
    shop.store.dispatch(clearProductsState());
    await showHome(shop, { hasSchedules: true });
    expect(screen.queryByText('Whoops!')).toBeNull();
    await wait(10_000);
    expect(skeleton()).toBeNull();

    await press('Refresh page');
    await screen.findByTestId('egg-banner-carousel');
    expect(screen.queryByText('Whoops!')).toBeNull();
  });
});

test('in-app messages are listened to from the first valid hub until home goes away', async () => {
  const remove = vi.fn<() => void>();
  const subscribe = vi.spyOn(braze, 'subscribeToInAppMessage').mockReturnValue({ remove });
  onTestFinished(() => subscribe.mockRestore());
  shop.store.dispatch(setIsHubIdValid(false));
  const { unmount } = await renderWithApp(<HomeScreen />, { store: shop.store });
  expect(subscribe).not.toHaveBeenCalled();

  for (const isValid of [true, false, true]) {
    act(() => void shop.store.dispatch(setIsHubIdValid(isValid)));
  }
  expect(subscribe).toHaveBeenCalledOnce();
  unmount();
  expect(remove).toHaveBeenCalledOnce();
});

test('a closed delay notice returns with the next estimate, and yields to the store hours', async () => {
  const viewed = vi.spyOn(AnalyticsService, 'trackHomeScreenViewed');
  const notice = /Severe weather may cause delays/;
  shop.control('set-slowdown', { cause: 'rain' });
  const { navigations } = await showHome(shop);
  await wait(NOTICES_DELAY_MS);
  screen.getByText(notice);
  await press('Close');
  expect(screen.queryByText(notice)).toBeNull();

  await wait(120_000);
  await screen.findByText(notice);

  shop.control('set-doors', { doors: 'closed' });
  await wait(120_000);
  fireEvent.click(await screen.findByText(/closed/));
  expect(screen.queryByText(notice)).toBeNull();
  expect(navigations).toEqual([{ name: 'OpenHoursScreen', params: { path: 'For You' } }]);
  expect(viewed.mock.calls.map(([event]) => event['Delivery ETA'])).toEqual([
    'Late',
    'Late',
    'Store Closed',
  ]);
});

describe('after a return to the app', () => {
  const comeBack = () => {
    vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(
      new DOMRect(0, 100, 375, 60),
    );
    const visibility = vi.spyOn(document, 'visibilityState', 'get');
    const show = (state: DocumentVisibilityState) => {
      visibility.mockReturnValue(state);
      act(() => void document.dispatchEvent(new Event('visibilitychange')));
    };
    show('hidden');
    const returnedAt = Date.now() + 600_000;
    vi.spyOn(Date, 'now').mockReturnValue(returnedAt);
    show('visible');
  };

  test('a warning about rain that has ended meanwhile is gone soon', async () => {
    const notice = /Severe weather may cause delays/;
    shop.control('set-slowdown', { cause: 'rain' });
    await showHome(shop, { hasSchedules: true });
    await screen.findByTestId('egg-banner-carousel');
    await wait(10_000);
    expect(skeleton()).toBeNull();
    screen.getByText(notice);

    shop.control('set-slowdown', { cause: 'none' });
    comeBack();
    await act(async () => {
      await shop.store.dispatch(fetchHubEta());
    });
    await wait(500);
    expect(screen.queryByText(notice)).toBeNull();
  });

  test('the products of a row are where they were', async () => {
    await showHome(shop, { hasSchedules: true });
    await screen.findByTestId('egg-banner-carousel');
    await wait(10_000);
    const firstProduct = () => screen.getAllByTestId('product-card-title')[0]?.textContent;
    const before = firstProduct();

    comeBack();
    const { containers } = shop.store.getState().editorials.editorialGroupsData;
    act(() => {
      for (const { id, products } of containers.flatMap((row) => row.campaignsWidgetData)) {
        const request = { categoryId: id };
        const ranked = products.toReversed();
        shop.store.dispatch(fetchSponsoredProducts.fulfilled(ranked, 'id', request));
      }
    });
    expect(firstProduct()).toBe(before);
  });
});

describe('dialogs', () => {
  beforeEach(() => {
    // The cart's own corrections would remove these made-up products.
    shop.interceptAll(() => new Promise(() => {}));
    // Keeps the cart's own correction back, which would remove what the catalogue lacks.
    vi.spyOn(catalogServices, 'fetchProductNames').mockReturnValue(new Promise(() => {}));
  });
  const show = async (screens = {}) => {
    const app = await renderWithApp(
      <>
        <CartCorrections />
        <HomeScreen />
      </>,
      { store: shop.store, screens },
    );
    await wait(NOTICES_DELAY_MS);
    return app;
  };
  const removeFromCart = (name: string, left: string[]) =>
    act(() => {
      shop.store.dispatch(setCartProductsBeforeAutoUpdate([{ sku: name, name, locations: [{}] }]));
      shop.store.dispatch(setCart(Object.fromEntries(left.map((sku) => [sku, [{}]]))));
      shop.store.dispatch(incrementIsCartAutoUpdated());
    });

  test('the cart dialog waits for a change of hub, and then lists every correction', async () => {
    const clicked = vi.spyOn(AnalyticsService, 'trackRevalidateAddressAlertClicked');
    await show();
    // Until the opening of the shop no longer counts as a change of hub.
    await wait(7000);
    removeFromCart('Rice', ['Milk', 'Eggs', 'Tea']);
    expect(screen.queryByText('Cart Updated!')).toBeNull();

    act(() => void shop.store.dispatch(incrementIsHubUpdated()));
    removeFromCart('Milk', ['Eggs', 'Tea']);
    removeFromCart('Eggs', ['Tea']);
    await screen.findByText('Rice Milk Eggs');
    // The catalogue has neither.
    screen.getByText(/^This store doesn't sell everything/);
    expect(clicked).not.toHaveBeenCalled();

    await press('Ok');
    await waitFor(() => expect(screen.queryByText('Cart Updated!')).toBeNull());
    expect(clicked).toHaveBeenCalledOnce();
  });

  test('a cart is corrected to a new hub in the open, however late its catalogue arrives', async () => {
    await show();
    const { productStaticFields, productDynamicFields, productsCategoriesMap } =
      shop.store.getState().products;
    act(() => void shop.store.dispatch(updateHubState({ hubId: 'elsewhere' })));
    await wait(60_000);
    act(() => {
      shop.store.dispatch(setProductStaticFields(productStaticFields));
      shop.store.dispatch(setProductDynamicFields(productDynamicFields));
      shop.store.dispatch(setProductsCategoriesMap(productsCategoriesMap));
    });
    await wait(1000);
    removeFromCart('Milk', ['Eggs']);
    expect(await screen.findByText('Milk')).toBeTruthy();
  });

  test('a cart that a switch of assortment has emptied is announced without names', async () => {
    await show();
    act(() => void shop.store.dispatch(updateCurrentAssortmentSwitching(true)));
    removeFromCart('Milk', []);
    await screen.findByText(/None of the items/);
    expect(screen.queryByText('Milk')).toBeNull();
  });

  test('an address without a hub leads to the map, centred on it', async () => {
    shop.store.dispatch(setIsHubIdValid(false));
    const { navigations } = await show();
    await press('Validate delivery address');
    const address = shop.store.getState().hub.deliveryAddress;
    const location = { latitude: address.lat, longitude: address.lng };
    await waitFor(() =>
      expect(navigations).toEqual([
        { name: 'MapScreen', params: { backButton: true, location, address } },
      ]),
    );
    expect(screen.queryByText('Confirm Location')).toBeNull();
  });

  test('an address that has lost its hub is asked about once, until it loses the next', async () => {
    const loseHub = () => act(() => void shop.store.dispatch(setIsHubIdValid(false)));
    await show({ MapScreen: () => null });
    loseHub();
    await press('Validate delivery address');
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('MapScreen'));
    act(() => navigationRef.goBack());
    await wait(1000);
    expect(navigationRef.getCurrentRoute()?.name).toBe('ScreenUnderTest');
    expect(screen.queryByText('Confirm Location')).toBeNull();

    act(() => void shop.store.dispatch(setIsHubIdValid(true)));
    loseHub();
    await screen.findByText('Confirm Location');
  });

  test('the cross of the dialog about plus closes it for good', async () => {
    shop.store.dispatch(setShowSuperTovuUnavailableModal(true));
    await show();
    screen.getByText(/SuperTovu still hasn't arrived/);
    await press('Close');
    expect(shop.store.getState().session.showSuperTovuUnavailableModal).toBe(false);
  });
});

test.each([
  ['is asked to verify', false, { isAfterSignIn: true }, false, 'prompt'],
  ['has chosen not to be asked', false, { isAfterSignIn: true }, true, 'nothing'],
  ['did not just sign in', false, {}, false, 'nothing'],
  ['has just verified', true, { popUpMobileVerifiedInfo: true }, false, 'toast'],
])('a customer who %s', async (_case, isPhoneVerified, params, isSkipped, expected) => {
  // The server would refuse a customer without a token.
  shop.interceptAll(() => new Promise(() => {}));
  const featureFlags = { ...defaultFeatureFlags, triggerMobileVerification: { isEnabled: true } };
  const store = createStore({
    session: { isLoggedIn: true, featureFlags },
    user: { id: 'customer', isPhoneVerified },
  });
  await saveMobileVerificationModalPreference(isSkipped);
  await renderWithApp(<HomeScreen />, { store, params });
  await wait(1000);
  const shown = () => {
    if (screen.queryByText('Phone number verified successfully')) return 'toast';
    return screen.queryByText(/verify/i, { selector: '[role=heading]' }) ? 'prompt' : 'nothing';
  };
  expect(shown()).toBe(expected);
  await wait(2000);
  expect(shown()).not.toBe('toast');
});
