import { CommonActions } from '@react-navigation/native';
import { act, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import type { CampaignScreenData, CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import {
  setEditorialGroupsData,
  setEditorialGroupsDataLoading,
} from '@/catalog/editorials/editorialsSlice';
import { subscribeToLinks } from '@/platform/navigation/links';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderHookWithApp } from '@/testing/renderWithApp';
import type { HomeStackParamList } from './routes';
import { useDefferedCampaignLink } from './useDefferedCampaignLink';
import { useHomeScreenName } from './useHomeScreenName';
import useNavigateToHomeScreen from './useNavigateToHomeScreen';

const known = { 42: {} as CampaignScreenData };
const rowOf = (...ids: string[]) => ({
  containers: [
    {
      containerType: 'SMALL_BANNER',
      editorialId: 'e',
      campaignsWidgetData: ids.map((id) => ({ id }) as CampaignWidgetData),
    },
  ],
  isNewUserScheduleView: false,
});
const running = { campaignsScreenData: known, editorialGroupsData: rowOf('42') };
const hiddenCampaigns = { 42: true };

test('home keeps its name while it reloads', async () => {
  const { result, store } = await renderHookWithApp(useHomeScreenName);
  const rows = { containers: [], campaignsScreenData: {}, isNewUserScheduleView: true };
  act(() => void store.dispatch(setEditorialGroupsDataLoading(true)));
  act(() => void store.dispatch(setEditorialGroupsData(rows)));
  expect(result.current).toBe('HomeScreen');
  act(() => void store.dispatch(setEditorialGroupsDataLoading(false)));
  expect(result.current).toBe('New User Home Screen');
});

test('navigating home is throttled to once a second', async () => {
  const { result, navigations } = await renderHookWithApp(useNavigateToHomeScreen);
  vi.useFakeTimers();
  const params = { isAfterSignIn: true };
  result.current(params);
  vi.advanceTimersByTime(999);
  result.current();
  expect(navigations).toEqual([
    {
      name: 'BottomTabNavigator',
      params: { screen: 'HomeStack', params: { screen: 'HomeScreen', params } },
    },
  ]);
  vi.advanceTimersByTime(1);
  result.current();
  expect(navigations).toHaveLength(2);
  vi.useRealTimers();
});

test.each([
  ['tovu://widgets/42', { ...running, editorialGroupsDataLoading: true }, []],
  ['tovu://widgets/7', running, []],
  // Its record outlives a campaign that has ended.
  ['tovu://widgets/42', { ...running, editorialGroupsData: rowOf() }, []],
  ['javascript:alert(1)', {}, []],
  ['https://elsewhere.test/widgets/42', running, []],
  ['tovu://widgets/42', running, ['tovu://widgets/42?redirected=true']],
  ['tovu://widgets/42', { hiddenCampaigns }, []],
  [
    'tovu://widgets/42?a=1',
    { hiddenCampaigns, campaignsScreenData: known },
    ['tovu://widgets/42?a=1&redirected=true'],
  ],
  ['tovu://terms', {}, ['tovu://terms?redirected=true']],
])('home was opened with %s; with %j it follows %j', async (link, editorials, followed) => {
  const heard: string[] = [];
  const stop = subscribeToLinks((incoming) => heard.push(incoming));
  const { store } = await renderHookWithApp(
    () => {
      const [params, setParams] = useState<HomeStackParamList['HomeScreen']>({ initialUrl: link });
      const [home] = useState({ setParams });
      useDefferedCampaignLink(params?.initialUrl, home);
    },
    { state: { editorials } },
  );
  await new Promise((resolve) => setTimeout(resolve, 0));
  stop();
  expect(heard).toEqual(followed);
  // A campaign that somebody was sent a link to is shown from now on.
  expect(Object.values(store.getState().editorials.hiddenCampaigns)).not.toContain(true);
});

test.each([
  ['every schedule lacks', false, 5000, 'unavailable'],
  ['a schedule may hold that is still missing', true, 12_000, 'unknown'],
])(
  'a campaign that %s is forgotten, with a reason',
  async (_case, areSchedulesMissing, delayMs, reason) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const setParams = vi.fn<(params: object) => void>();
    const home = { setParams };
    const { result } = await renderHookWithApp(
      () => useDefferedCampaignLink('tovu://widgets/7', home),
      { state: { editorials: { editorialGroupsData: rowOf('42'), areSchedulesMissing } } },
    );
    await act(() => vi.advanceTimersByTimeAsync(delayMs - 1000));
    expect(setParams).not.toHaveBeenCalled();
    await act(() => vi.advanceTimersByTimeAsync(1000));
    expect(setParams).toHaveBeenCalledWith({ initialUrl: '' });
    expect(result.current[0]).toBe(reason);
    vi.useRealTimers();
  },
);

test('a campaign that is known late opens once the customer is back on home', async () => {
  const opened: string[] = [];
  const stop = subscribeToLinks((link) => opened.push(link));
  const home = { setParams: () => {} };
  const { store } = await renderHookWithApp(
    () => useDefferedCampaignLink('tovu://widgets/42', home),
    { screens: { Checkout: () => null } },
  );
  act(() => navigationRef.dispatch(CommonActions.navigate('Checkout')));
  const { campaignsScreenData, editorialGroupsData } = running;
  await act(async () =>
    store.dispatch(setEditorialGroupsData({ ...editorialGroupsData, campaignsScreenData })),
  );
  expect(opened).toEqual([]);
  act(() => navigationRef.goBack());
  await waitFor(() => expect(opened).toEqual(['tovu://widgets/42?redirected=true']));
  stop();
});
