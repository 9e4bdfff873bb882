import { act, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectTopSort } from '@/catalog/editorials/editorialsSelectors';
import { campaign } from '@/testing/campaigns';
import { connectServer } from '@/testing/connectServer';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useNavigateToWidget } from './useNavigateToWidget';

test.for([
  { deeplinkUrl: 'https://example.test/offer', opened: 1, sheets: 0 },
  { deeplinkUrl: 'javascript:alert(1)', opened: 0, sheets: 0 },
  { deeplinkUrl: undefined, opened: 0, sheets: 1 },
])('a double press on a link campaign with $deeplinkUrl', async ({ deeplinkUrl, ...expected }) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  onTestFinished(() => open.mockRestore());
  const { result, navigations } = await renderHookWithApp(useNavigateToWidget);
  const pressed = campaign('link', { containerType: 'DEEPLINK', deeplinkUrl });
  await act(async () => {
    result.current(pressed, {}, [], []);
    result.current(pressed, {}, [], []);
    await new Promise(requestAnimationFrame);
  });
  expect({ opened: open.mock.calls.length, sheets: navigations.length }).toEqual(expected);
});

test.for([
  { isOnline: true, clicks: 1 },
  { isOnline: false, clicks: 0 },
])('the sheet opens at once, and the click waits for the ranking: %o', async (row) => {
  const { interceptAll } = connectServer();
  const track = vi.spyOn(AnalyticsService, 'trackCampaignClicked').mockClear();
  const fruit = campaign('fruit', { enableTopsort: true });
  const { result, navigations, store } = await renderHookWithApp(useNavigateToWidget, {
    state: { editorials: { campaignsScreenData: { fruit } } },
  });
  if (!row.isOnline) interceptAll();

  act(() => result.current(fruit, { campaignId: 'fruit' }, [{}], ['milk']));
  expect(navigations).toMatchObject([{ name: 'WidgetScreen', params: { id: 'fruit' } }]);
  expect(track).not.toHaveBeenCalled();

  await waitFor(() => {
    const { error, data } = selectTopSort(store.getState());
    expect(error ?? data.fruit).toBeTruthy();
  });
  expect(track).toHaveBeenCalledTimes(row.clicks);
});
