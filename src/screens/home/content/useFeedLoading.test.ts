import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { setEditorialGroupsData } from '@/catalog/editorials/editorialsSlice';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { moveTo, openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useFeedLoading } from './useFeedLoading';

test("a banner of the last hub does not uncover the next hub's feed", async () => {
  const { store } = await openShop();
  const containerType = WidgetTypes.X_LARGE_EGG_BANNER;
  const containers = [{ containerType, editorialId: 'eggs', campaignsWidgetData: [] }];
  const rows = { containers, campaignsScreenData: {}, isNewUserScheduleView: false };
  store.dispatch(setEditorialGroupsData(rows));
  const { result } = await renderHookWithApp(useFeedLoading, { store });
  act(() => result.current.onLoadEnd());
  expect(result.current.isFeedLoading).toBe(false);

  await act(() => moveTo(store, 'Mexico City'));
  act(() => result.current.onLoadEnd());
  expect(result.current.isFeedLoading).toBe(true);
});
