import { act } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { setBundlesAction } from '@/cart/bundles/bundleActions';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { pricingBundles } from '../../../server/rules/pricingCases';
import type { Campaign } from '../editorials/editorialRecords';
import { useParsedSchedule } from './useParsedSchedule';

beforeEach(() => void connectServer());

async function parseBanners(campaigns: Campaign[], store = createStore()) {
  const schedules = campaigns.map((campaign) => ({ campaign }));
  const groups = [{ id: 'row', container: { id: 'SMALL_BANNER' }, schedules }];
  const { result } = await renderHookWithApp(
    () => useParsedSchedule({ data: groups }, groups, { name: 'test' }),
    { store },
  );
  const shown = () =>
    result.current.editorialGroupsData.containers.flatMap((row) =>
      row.campaignsWidgetData.map(({ id }) => id),
    );
  return { shown, dispatch: store.dispatch };
}

test('a campaign of bundles returns when its bundle is back in stock', async () => {
  const store = createStore();
  const stock = (quantity: number) => fillShelves(store.dispatch, [product('juice', { quantity })]);
  const loadBundles = () => store.dispatch(setBundlesAction(pricingBundles as ServerBundle[]));
  stock(1);
  loadBundles();
  const fields = [
    { fieldType: 'PRODUCTS', products: [{ sku: 'juice' }] },
    { fieldType: 'HIDE_UNBUNDLED_PRODUCTS', value: true },
  ];
  const { shown } = await parseBanners([{ id: 'juices', fields }], store);
  expect(shown()).toEqual([]);

  act(() => stock(10));
  act(loadBundles);
  expect(shown()).toEqual(['juices']);
});

test('campaigns are sorted when the ranking flag arrives after the schedule', async () => {
  const { shown, dispatch } = await parseBanners([
    { id: 'second', vondRecRank: 2, fields: [] },
    { id: 'first', vondRecRank: 1, fields: [] },
  ]);
  expect(shown()).toEqual(['second', 'first']);
  act(() => void dispatch(updateFeatureFlags({ enableCampaignVondSorting: { isEnabled: true } })));
  expect(shown()).toEqual(['first', 'second']);
});
