import { afterEach, expect, test, vi } from 'vitest';
import { findHub } from '@/api/services/hub';
import {
  selectHubId,
  selectIsHubOpened,
  selectIsOtherAssortmentServed,
} from '@/state/hub/hubSelectors';
import { holdHub, updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { moveTo, openShop } from '@/testing/openShop';
import { withoutPauses } from '@/testing/withoutPauses';
import { exampleAddress } from '../../server/testing/customers.ts';
import { toHubState } from './addressConversions';
import { fetchHubEta, fetchInactiveHubConfig } from './hubLookups';

afterEach(() => {
  vi.useRealTimers();
});

async function moveToMexicoCity() {
  const { store } = await openShop();
  await store.dispatch(fetchInactiveHubConfig());
  expect(store.getState().hub.inactiveHub.hubId).toBe('hub-br-sao-paulo-plus');
  await moveTo(store, 'Mexico City');
  return { store, hubId: selectHubId(store.getState()) };
}

test('a move forgets the inactive hub and looks it up for the new address', async () => {
  const { store, hubId } = await moveToMexicoCity();
  expect(store.getState().hub.inactiveHub).toEqual({});
  await vi.waitFor(() => expect(store.getState().hub.inactiveHub.hubId).toBe(`${hubId}-plus`));
});

test('a switch right after a move gets the hub of the new address', async () => {
  const { store, hubId } = await moveToMexicoCity();
  store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
  expect(selectHubId(store.getState())).toBe('');
  await vi.waitFor(() => expect(selectHubId(store.getState())).toBe(`${hubId}-plus`));
  expect(store.getState().hub).toMatchObject({
    timeZone: 'America/Mexico_City',
    inactiveHub: { hubId },
  });
});

test('a hub is stored for the assortment that it was found for', async () => {
  const { store } = await openShop();
  await store.dispatch(fetchInactiveHubConfig());
  const address = exampleAddress('Mexico City');
  const hubData = await findHub(address, AssortmentType.Core);
  store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));

  store.dispatch(updateHubState(toHubState(hubData, address)));
  const hubId = hubData.hubByCoordinates?.id;
  expect(store.getState().hub).toMatchObject({ inactiveHub: { hubId }, deliveryAddress: address });
  // The plus hub of the address before would be the wrong one.
  expect(selectHubId(store.getState())).toBe('');
  await vi.waitFor(() => expect(selectHubId(store.getState())).toBe(`${hubId}-plus`));
});

test('a malformed estimate does not close the store', async () => {
  const { store, intercept } = await openShop();
  await store.dispatch(fetchHubEta());
  expect(selectIsHubOpened(store.getState())).toBe(true);
  intercept('hubEtaByCoordinatesFromHubConfig', () =>
    Response.json({ data: { hubByCoordinates: 'none' } }),
  );
  await store.dispatch(fetchHubEta());
  expect(selectIsHubOpened(store.getState())).toBe(true);
});

test.each([
  ['one empty response', 1, false, true],
  ['two empty responses', 2, false, false],
  ['two empty responses during an order', 2, true, true],
])('after %s about the estimate', async (_case, count, isOrdering, isOpen) => {
  const shop = await openShop();
  const { store, control } = shop;
  control('set-doors', { doors: 'open' });
  await store.dispatch(fetchHubEta());
  if (isOrdering) store.dispatch(holdHub());
  control('add-fault', { kind: 'empty', operation: 'hubEtaByCoordinatesFromHubConfig', count });
  await withoutPauses(shop, () => store.dispatch(fetchHubEta()));
  expect(selectIsHubOpened(store.getState())).toBe(isOpen);
});

test('one empty response does not take SuperTovu away from a Tovu customer', async () => {
  const shop = await openShop();
  const { store, control } = shop;
  await store.dispatch(fetchInactiveHubConfig());
  control('add-fault', { kind: 'empty', operation: 'hubByCoordinatesFromHubConfig' });
  await withoutPauses(shop, () => store.dispatch(fetchInactiveHubConfig()));
  expect(selectIsOtherAssortmentServed(store.getState())).toBe(true);
  control('set-serving', { assortment: 'plus', isServing: false });
  await withoutPauses(shop, () => store.dispatch(fetchInactiveHubConfig()));
  expect(selectIsOtherAssortmentServed(store.getState())).toBe(false);
});
