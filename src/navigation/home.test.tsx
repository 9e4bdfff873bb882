import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { setupStore } from '@/app/store';
import type { CampaignScreenData } from '@/catalog/editorials/editorialRecords';
import {
  editorialsSlice,
  setEditorialGroupsData,
  setEditorialGroupsDataLoading,
} from '@/catalog/editorials/editorialsSlice';
import { subscribeToLinks } from '@/platform/navigation/links';
import type { HomeStackParamList } from './routes';
import { useDefferedCampaignLink } from './useDefferedCampaignLink';
import { useHomeScreenName } from './useHomeScreenName';
import useNavigateToHomeScreen from './useNavigateToHomeScreen';

const known = { 42: {} as CampaignScreenData };
const hiddenCampaigns = { 42: true };

const navigation = { navigate: vi.fn<(name: string, params: object) => void>() };

function setup(editorials: Partial<ReturnType<typeof editorialsSlice.getInitialState>> = {}) {
  const store = setupStore({
    editorials: { ...editorialsSlice.getInitialState(), ...editorials },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Provider>
  );
  return { store, wrapper };
}

beforeEach(() => vi.resetAllMocks());

test('home keeps its name while it loads anew', () => {
  const { store, wrapper } = setup();
  const { result } = renderHook(useHomeScreenName, { wrapper });
  const rows = { containers: [], campaignsScreenData: {}, isNewUserScheduleView: true };
  act(() => void store.dispatch(setEditorialGroupsDataLoading(true)));
  act(() => void store.dispatch(setEditorialGroupsData(rows)));
  expect(result.current).toBe('HomeScreen');
  act(() => void store.dispatch(setEditorialGroupsDataLoading(false)));
  expect(result.current).toBe('New User Home Screen');
});

test('of the ways home within a second only the first is taken', () => {
  vi.useFakeTimers();
  const { result } = renderHook(useNavigateToHomeScreen, { wrapper: setup().wrapper });
  const params = { isAfterSignIn: true };
  result.current(params);
  vi.advanceTimersByTime(999);
  result.current();
  expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('BottomTabNavigator', {
    screen: 'HomeStack',
    params: { screen: 'HomeScreen', params },
  });
  vi.advanceTimersByTime(1);
  result.current();
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test.each([
  ['tovu://widgets/42', { editorialGroupsDataLoading: true, campaignsScreenData: known }, []],
  ['tovu://widgets/7', { campaignsScreenData: known }, []],
  ['javascript:alert(1)', {}, []],
  ['https://elsewhere.test/widgets/42', { campaignsScreenData: known }, []],
  ['tovu://widgets/42', { campaignsScreenData: known }, ['tovu://widgets/42?redirected=true']],
  ['tovu://widgets/42?a=1', { hiddenCampaigns }, ['tovu://widgets/42?a=1&redirected=true']],
  ['tovu://terms', {}, ['tovu://terms?redirected=true']],
])('home was opened with %s; with %j it follows %j', async (link, editorials, followed) => {
  const heard: string[] = [];
  const stop = subscribeToLinks((incoming) => heard.push(incoming));
  const { store, wrapper } = setup(editorials);
  renderHook(
    () => {
      const [params, setParams] = useState<HomeStackParamList['HomeScreen']>({ initialUrl: link });
      const [home] = useState({ setParams });
      useDefferedCampaignLink(params?.initialUrl, home);
    },
    { wrapper },
  );
  await new Promise((resolve) => setTimeout(resolve, 0));
  stop();
  expect(heard).toEqual(followed);
  // A campaign that somebody was sent a link to is shown from now on.
  expect(Object.values(store.getState().editorials.hiddenCampaigns)).not.toContain(true);
});
