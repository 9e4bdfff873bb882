import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import { addToCartAction } from '@/cart/cartActions';
import { selectCartSKUQuantities } from '@/cart/cartSelectors';
import type { CampaignScreenData } from '@/catalog/editorials/editorialRecords';
import {
  setEditorialGroupsData,
  setEditorialGroupsDataLoading,
  setHiddenCampaigns,
  setSearchEditorialGroupsData,
} from '@/catalog/editorials/editorialsSlice';
import type { WidgetScreenParams } from '@/navigation/routes';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { campaign, feedRow } from '@/testing/campaigns';
import { type PartialState, createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderWithApp } from '@/testing/renderWithApp';
import { WidgetScreen } from './WidgetScreen';

const campaignTrackerArgs = { campaignId: 'dinner', rowNumber: 2 };

function openSheet(params: WidgetScreenParams, editorials: PartialState['editorials']) {
  return renderWithApp(<WidgetScreen />, {
    store: createStore({ editorials }),
    routeName: 'WidgetScreen',
    params,
    screens: { Above: () => null },
  });
}

async function openCampaign(fields: Partial<CampaignScreenData>) {
  const dinner = { ...campaign('dinner'), data: [product('milk')], ...fields };
  const params = { id: 'dinner', campaignTrackerArgs };
  const app = await openSheet(params, { campaignsScreenData: { dinner } });
  act(() => fillShelves(app.store.dispatch, dinner.data));
  return app;
}

test.for([
  { containerType: 'RECIPES', units: { plenty: 4, scarce: 5, limited: 3, none: 0, uncounted: 0 } },
  {
    containerType: 'SMART_BASKETS',
    units: { plenty: 1, scarce: 4, limited: 3, none: 0, uncounted: 1 },
  },
])('"Add All to Cart" of $containerType keeps to stock and limits', async (row) => {
  const data: CampaignProduct[] = [
    { ...product('plenty'), count: 4 },
    { ...product('scarce', { quantity: 5 }), count: 4 },
    { ...product('limited', { maxQuantitySold: 3 }), count: 4 },
    { ...product('none', { quantity: 0 }), count: 1 },
    product('uncounted'),
  ];
  const { store } = await openCampaign({ containerType: row.containerType, data });
  act(() => {
    store.dispatch(addToCartAction({ sku: 'scarce', quantity: 3, location: {} }));
    store.dispatch(addToCartAction({ sku: 'limited', quantity: 3, location: {} }));
  });
  const track = vi.spyOn(AnalyticsService, 'trackBasketAddedToCart').mockClear();

  fireEvent.click(screen.getByRole('button', { name: 'Add All to Cart' }));

  expect(selectCartSKUQuantities(store.getState(), data)).toEqual(row.units);
  expect(track.mock.calls).toEqual([[campaignTrackerArgs]]);
});

test.for([
  { containerType: 'X_LARGE_EGG_BANNER', hasTags: true },
  { containerType: 'LARGE_BANNER_2', hasTags: true },
  { containerType: 'SMALL_BANNER', hasTags: true },
  { containerType: 'COLLECTION', hasTags: false },
  { containerType: 'SINGLE_PRODUCT_SWIMLANE_1', hasTags: false },
  { containerType: 'NEWER_THAN_THIS_APP', hasTags: false },
])('a $containerType sheet opens its products', async ({ containerType, hasTags }) => {
  const { navigations } = await openCampaign({ containerType, savings: 'R$ 20' });
  fireEvent.click(await screen.findByText('Product milk'));
  expect(Boolean(screen.queryByText('Save R$ 20'))).toBe(hasTags);
  await waitFor(() =>
    expect(navigations).toMatchObject([
      { name: 'ProductDetailsStack', params: { params: { campaignTrackerArgs } } },
    ]),
  );
});

test.for(['gone', 'constructor'])(
  'the sheet of the unknown campaign "%s" closes itself once the schedules have loaded',
  async (id) => {
    const { store, openRoutes } = await openSheet({ id }, { editorialGroupsDataLoading: true });
    act(() => navigationRef.navigate('Above' as never));
    expect(openRoutes()).toEqual(['ScreenBelow', 'WidgetScreen', 'Above']);
    await act(async () => store.dispatch(setEditorialGroupsDataLoading(false)));
    await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow', 'Above']));
  },
);

const scheduleOf = (...ids: string[]) => ({
  containers: [
    feedRow(
      'LARGE_BANNER',
      ids.map((id) => campaign(id)),
    ),
  ],
  campaignsScreenData: Object.fromEntries(ids.map((id) => [id, campaign(id)])),
  isNewUserScheduleView: false,
});

test.for([
  { outcome: 'closes when its campaign has ended', home: ['lunch'], isOpen: false },
  { outcome: 'stays while home has its campaign', home: ['lunch', 'dinner'], isOpen: true },
  { outcome: 'stays while search has its campaign', home: [], search: ['dinner'], isOpen: true },
  { outcome: 'stays when its campaign is only hidden', home: [], isHidden: true, isOpen: true },
])('after a refresh, a sheet $outcome', async ({ home, search = [], isHidden, isOpen }) => {
  const { campaignsScreenData, ...editorialGroupsData } = scheduleOf('dinner');
  const { store, openRoutes } = await openSheet(
    { id: 'dinner' },
    { campaignsScreenData, editorialGroupsData },
  );
  await act(async () => {
    if (isHidden) store.dispatch(setHiddenCampaigns({ dinner: true }));
    store.dispatch(setSearchEditorialGroupsData(scheduleOf(...search)));
    store.dispatch(setEditorialGroupsData(scheduleOf(...home)));
  });
  await waitFor(() => expect(openRoutes()?.includes('WidgetScreen')).toBe(isOpen));
});

test("a row's list stays open, and stacks a pressed campaign's sheet on itself", async () => {
  const row = feedRow('LARGE_BANNER', [campaign('Fruit'), campaign('Bread')]);
  const campaignsScreenData = { Bread: campaign('Bread') };
  const containers = [feedRow('MENU_WIDGET'), row];
  const { openRoutes } = await openSheet(
    { containerType: 'EDITORIAL', editorialId: row.editorialId },
    {
      campaignsScreenData,
      editorialGroupsData: { containers, isNewUserScheduleView: false },
    },
  );
  fireEvent.click(await screen.findByText('Bread'));
  await waitFor(() =>
    expect(openRoutes()).toEqual(['ScreenBelow', 'WidgetScreen', 'WidgetScreen']),
  );
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    id: 'Bread',
    campaignTrackerArgs: { rowNumber: 1, positionNumber: 1 },
  });
});

test("a row's list closes once the schedule no longer has the row", async () => {
  const row = feedRow('SMALL_BANNER', [campaign('Fruit')]);
  const { store, openRoutes } = await openSheet(
    { containerType: 'EDITORIAL', editorialId: row.editorialId },
    { editorialGroupsData: { containers: [row], isNewUserScheduleView: false } },
  );
  await screen.findByText('Fruit');
  act(() => void store.dispatch(setEditorialGroupsData(scheduleOf('Bread'))));
  await waitFor(() => expect(openRoutes()).toEqual(['ScreenBelow']));
});
