import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';
import { connectAnalyticsProviders } from '@/analytics/AnalyticsService';
import { setEditorialGroupsData } from '@/catalog/editorials/editorialsSlice';
import { handleHardwareBackButton } from '@/navigation/handleHardwareBackButton';
import { resetCategoryTab } from '@/navigation/resetCategoryTab';
import type { AppParamList } from '@/navigation/routes';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { getLaunchLink, openLink } from '@/platform/navigation/links';
import {
  getCurrentRouteName,
  getPreviousRouteName,
  getPreviousRouteParams,
  navigationRef,
  setPreviousRoute,
} from '@/platform/navigation/navigationRef';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { AuthState } from '@/state/user/userStatuses';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { AppNavigation } from './AppNavigation';

vi.mock('@/platform/navigation/links', { spy: true });

async function start({
  hubId = 'hub',
  authStatus,
}: { hubId?: string; authStatus?: AuthState } = {}) {
  const onReady = vi.fn<() => void>();
  const { store } = await renderWithApp(<AppNavigation onReady={onReady} />, {
    state: { hub: { hubId }, user: { authStatus } },
    hasStack: false,
  });
  await waitFor(() => expect(onReady).toHaveBeenCalledOnce());
  return store;
}

const current = () => navigationRef.getCurrentRoute();
const go = (name: keyof AppParamList, params?: object) =>
  act(() => navigationRef.dispatch(CommonActions.navigate(name, params)));
const goBack = () => act(() => navigationRef.goBack());
const pressBack = () => act(() => void handleHardwareBackButton({ navigation: navigationRef }));

test.each([
  ['a hub', 'hub', 'HomeScreen'],
  ['no hub', '', 'AddressScreen'],
])('with %s the app opens on its first screen', async (_case, hubId, name) => {
  await start({ hubId });
  await waitFor(() => expect(current()?.name).toBe(name));
});

test.each([
  [null, 'trackHomeScreenViewed', 'HomeScreen'],
  ['tovu://cart', 'trackCartScreenViewed', 'CartScreen'],
  ['tovu://search', 'trackSearchScreenViewed', 'SearchScreen'],
  ['tovu://profile', 'trackProfileScreenViewed', 'UserScreen'],
] as const)(
  'after the launch link %j, %s names its screen',
  async (link, operation, screenName) => {
    const screens: string[] = [];
    connectAnalyticsProviders([{ [operation]: () => screens.push(getCurrentRouteName()) }]);
    vi.mocked(getLaunchLink).mockResolvedValueOnce(link);
    const { store } = await openShop();
    await renderWithApp(<AppNavigation />, { store, hasStack: false });
    await waitFor(() => expect(screens[0]).toBe(screenName));
    connectAnalyticsProviders([]);
  },
);

test('the screen that was left is remembered, whether for another or by going back', async () => {
  await start();
  go('NativeCheckoutScreen', { redirectResult: 'x' });
  go('PaymentMethodsScreen');
  expect(getPreviousRouteName()).toBe('NativeCheckoutScreen');
  expect(getPreviousRouteParams()).toEqual({ redirectResult: 'x' });
  goBack();
  expect(getPreviousRouteName()).toBe('PaymentMethodsScreen');
});

test('back on the categories leads where the customer came from, not into a closed one', async () => {
  await start();
  go('CartScreen');
  setPreviousRoute('CartScreen');
  go('Explore', { screen: 'ExploreTabScreen' });
  pressBack();
  expect(current()?.name).toBe('CartScreen');

  go('Explore', { screen: 'CategoryScreen', params: { categoryId: '12' } });
  goBack();
  expect(current()?.name).toBe('ExploreTabScreen');
  pressBack();
  expect(current()?.name).toBe('HomeScreen');
});

test('back leads from the categories through the tab before them to home', async () => {
  await start();
  go('User');
  go('Explore');
  pressBack();
  expect(current()?.name).toBe('UserScreen');
  goBack();
  expect(current()?.name).toBe('HomeScreen');
});

test('back leads to home when a link has started the app on the categories', async () => {
  vi.mocked(getLaunchLink).mockResolvedValueOnce('tovu://categories');
  await start();
  expect(current()?.name).toBe('ExploreTabScreen');
  fireEvent.keyUp(window, { key: 'Escape' });
  expect(current()?.name).toBe('HomeScreen');
});

test('a checkout link opens the cart, but leaves an open checkout alone', async () => {
  await start();
  await act(() => openLink('tovu://checkout'));
  expect(current()?.name).toBe('CartScreen');

  go('NativeCheckoutScreen');
  go('CheckoutConfirmationScreen');
  await act(() => openLink('tovu://checkout'));
  expect(current()?.name).toBe('CheckoutConfirmationScreen');
});

test('renaming the home route keeps its params and the screens above it', async () => {
  const store = await start();
  go('HomeScreen', { initialUrl: 'tovu://widgets/42' });
  go('AllOrdersScreen');
  const campaigns = { containers: [], campaignsScreenData: {} };
  act(() => {
    store.dispatch(setEditorialGroupsData({ ...campaigns, isNewUserScheduleView: true }));
  });
  expect(current()?.name).toBe('AllOrdersScreen');
  goBack();
  expect(current()).toMatchObject({
    name: 'New User Home Screen',
    params: { initialUrl: 'tovu://widgets/42' },
  });
});

test('the categories tab is reset without being focused', async () => {
  await start();
  go('Explore', { screen: 'CategoryScreen', params: { categoryId: '12' } });
  go('AddressScreen');
  act(() => resetCategoryTab(navigationRef));
  expect(current()?.name).toBe('AddressScreen');
  goBack();
  expect(current()?.name).toBe('ExploreTabScreen');
});

describe('the tab bar', () => {
  const tabs = () => screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-label'));
  const press = async (name: string) => {
    fireEvent.click(screen.getByRole('tab', { name }));
    await act(() => new Promise((resolve) => requestAnimationFrame(resolve)));
  };
  const tracked = () =>
    recordedCalls('analytics')
      .map(({ operation }) => operation)
      .filter((operation) => operation.endsWith('IconClicked'));

  test('shows orders to signed-in customers only', async () => {
    const store = await start();
    expect(tabs()).toEqual(['Home', 'Categories', 'Search', 'Menu']);
    act(() => void store.dispatch(setIsLoggedIn(true)));
    expect(tabs()).toEqual(['Home', 'Categories', 'Search', 'Orders', 'Menu']);
  });

  test('reports the tabs that it opens, except search', async () => {
    clearRecordedCalls();
    await start();
    await press('Home');
    await press('Search');
    expect(current()).toMatchObject({
      name: 'SearchScreen',
      params: { backButtonIsVisible: false },
    });
    expect(tracked()).toEqual([]);
    await press('Categories');
    expect(tracked()).toEqual(['trackDiscoveryIconClicked']);
  });

  test('opens the profile form instead of the menu while the profile is incomplete', async () => {
    await start({ authStatus: AuthState.CompleteProfile });
    await press('Menu');
    expect(current()?.name).toBe('CreateUserScreen');
  });
});
