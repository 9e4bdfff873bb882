import { afterEach, expect, test, vi } from 'vitest';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import {
  selectCurrentAssortment,
  selectFetchInactiveHubConfigLoading,
  selectHubId,
} from '@/state/hub/hubSelectors';
import { holdHub, releaseHub, updateCurrentAssortment } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import {
  selectIsHubIdValid,
  selectShowSuperTovuUnavailableModal,
} from '@/state/session/sessionSelectors';
import { moveTo, openShop } from '@/testing/openShop';
import { withoutPauses } from '@/testing/withoutPauses';
import { fetchInactiveHubConfig } from './hubLookups';
import { validateAndUpdateHubData } from './validateHub';

const { Core, Plus } = AssortmentType;
const HUB = 'hub-br-sao-paulo';

afterEach(() => {
  vi.useRealTimers();
});

const checkHub = (shop: Awaited<ReturnType<typeof openShop>>) =>
  withoutPauses(shop, () => shop.store.dispatch(validateAndUpdateHubData()));

test.each([
  ['plus closes for a plus customer', Plus, ['plus'], Core, HUB, true],
  ['plus closes for a core customer', Core, ['plus'], Core, HUB, false],
  ['core closes for a core customer', Core, ['core'], Plus, `${HUB}-plus`, false],
])('%s', async (_case, assortment, closed, expected, hubId, isTold) => {
  const shop = await openShop({ assortment });
  const { store, control } = shop;
  for (const name of closed) control('set-serving', { assortment: name, isServing: false });
  await checkHub(shop);
  const state = store.getState();
  expect(state.hub).toMatchObject({ currentAssortment: expected, hubId });
  expect(selectShowSuperTovuUnavailableModal(state)).toBe(isTold);
  expect(selectIsHubIdValid(state)).toBe(true);

  for (const name of closed) control('set-serving', { assortment: name, isServing: true });
  await checkHub(shop);
  expect(selectCurrentAssortment(store.getState())).toBe(assortment);
  expect(selectShowSuperTovuUnavailableModal(store.getState())).toBe(false);
});

test('an address is invalid only while neither hub serves it', async () => {
  const shop = await openShop({ assortment: Plus });
  const { store, control } = shop;
  const setAll = (isServing: boolean) =>
    ['core', 'plus'].forEach((assortment) => control('set-serving', { assortment, isServing }));
  setAll(false);
  await checkHub(shop);
  expect(selectIsHubIdValid(store.getState())).toBe(false);
  setAll(true);
  await store.dispatch(validateAndUpdateHubData());
  expect(selectIsHubIdValid(store.getState())).toBe(true);
  expect(store.getState().hub).toMatchObject({ currentAssortment: Plus, hubId: `${HUB}-plus` });
});

const LOOKUP = 'hubDataByCoordinatesFromHubConfig';

test.each([
  ['one empty answer', ['empty'], Plus],
  ['two empty answers', ['empty', 'empty'], Core],
  ['an empty answer and a failure', ['empty', 'graphql-error'], Plus],
  ['two empty answers, and a failure for core', ['empty', 'empty', 'graphql-error'], Plus],
])('after %s', async (_case, kinds, expected) => {
  const shop = await openShop({ assortment: Plus });
  const { store, control } = shop;
  for (const kind of kinds) control('add-fault', { kind, operation: LOOKUP });
  await checkHub(shop);
  expect(store.getState().hub.currentAssortment).toBe(expected);
  expect(selectIsHubIdValid(store.getState())).toBe(true);

  // It delivers again, or still does.
  await checkHub(shop);
  expect(store.getState().hub).toMatchObject({ currentAssortment: Plus, hubId: `${HUB}-plus` });
});

test('an order in checkout keeps its hub, and the check after it finds out', async () => {
  const shop = await openShop({ assortment: Plus });
  const { store, control } = shop;
  store.dispatch(holdHub());
  control('set-serving', { assortment: 'plus', isServing: false });
  await checkHub(shop);
  expect(store.getState().hub).toMatchObject({ currentAssortment: Plus, hubId: `${HUB}-plus` });
  control('set-serving', { assortment: 'core', isServing: false });
  await checkHub(shop);
  expect(selectIsHubIdValid(store.getState())).toBe(true);

  store.dispatch(releaseHub());
  await checkHub(shop);
  expect(selectIsHubIdValid(store.getState())).toBe(false);
});

test('the assortment that the customer has chosen last is the one that returns', async () => {
  const shop = await openShop({ assortment: Plus });
  const { store, control } = shop;
  control('set-serving', { assortment: 'plus', isServing: false });
  await checkHub(shop);
  control('set-serving', { assortment: 'plus', isServing: true });
  await store.dispatch(fetchInactiveHubConfig());
  await vi.waitFor(() => expect(selectCurrentAssortment(store.getState())).toBe(Plus));
  await moveTo(store, 'Only Tovu');
  expect(selectCurrentAssortment(store.getState())).toBe(Core);
  await moveTo(store, 'São Paulo');
  expect(selectCurrentAssortment(store.getState())).toBe(Plus);
  await store.dispatch(fetchInactiveHubConfig());
  store.dispatch(updateCurrentAssortment({ assortmentType: Core }));
  await checkHub(shop);
  expect(selectCurrentAssortment(store.getState())).toBe(Core);
});

test('an assortment that returns before a slow lookup of its hub can still be left', async () => {
  const shop = await openShop({ assortment: Plus });
  const { store, control, intercept } = shop;
  control('set-serving', { assortment: 'plus', isServing: false });
  await checkHub(shop);
  control('set-serving', { assortment: 'plus', isServing: true });
  const gate = Promise.withResolvers<void>();
  intercept('hubByCoordinatesFromHubConfig', (_operation, forward) => gate.promise.then(forward));
  const lookup = store.dispatch(fetchInactiveHubConfig());
  await store.dispatch(validateAndUpdateHubData());
  gate.resolve();
  await lookup;
  expect(selectCurrentAssortment(store.getState())).toBe(Plus);
  expect(selectFetchInactiveHubConfigLoading(store.getState())).toBe(false);
});

test.each(['none', 5, { id: 5 }])(
  'a response with the hub %j is a failed lookup, not an address that no hub serves',
  async (hubByCoordinates) => {
    const { store, intercept } = await openShop();
    intercept('hubDataByCoordinatesFromHubConfig', () =>
      Response.json({ data: { hubByCoordinates } }),
    );
    await store.dispatch(validateAndUpdateHubData());
    expect(selectIsHubIdValid(store.getState())).toBe(true);
    expect(selectHubId(store.getState())).toBe(HUB);
  },
);

test('a move to a town without plus selects core, and plus cannot be selected there', async () => {
  const { store } = await openShop({ assortment: Plus });
  await moveTo(store, 'Only Tovu');
  store.dispatch(updateCurrentAssortment({ assortmentType: Plus }));
  expect(store.getState().hub).toMatchObject({ currentAssortment: Core, hubId: HUB });
  expect(selectShowSuperTovuUnavailableModal(store.getState())).toBe(true);
});

test('a move to a town with plus alone selects plus', async () => {
  const { store } = await openShop();
  await moveTo(store, 'Only SuperTovu');
  expect(store.getState().hub).toMatchObject({ currentAssortment: Plus, hubId: `${HUB}-plus` });
  expect(selectShowSuperTovuUnavailableModal(store.getState())).toBe(false);
});

test("the country API's new address is found while the hub stays the same", async () => {
  const { store, intercept } = await openShop();
  const apiUrl = 'https://api.example/graphql';
  intercept('hubDataByCoordinatesFromHubConfig', async (_operation, forward) => {
    const body = await (await forward()).json();
    body.data.hubByCoordinates.countryConfiguration.apiUrl = apiUrl;
    return Response.json(body);
  });
  await store.dispatch(validateAndUpdateHubData());
  expect(store.getState().hub.apiUrl).toBe(apiUrl);
});

test('after a move nothing is left of the catalogue of the hub before', async () => {
  const { store } = await openShop();
  expect(selectIsInventoryLoaded(store.getState())).toBe(true);
  await moveTo(store, 'Only Tovu');
  expect(selectIsInventoryLoaded(store.getState())).toBe(true);
  await moveTo(store, 'Mexico City');
  expect(selectHubId(store.getState())).toBe('hub-mx-ciudad-de-mexico');
  expect(store.getState().products).toMatchObject({ catalog: {}, productDynamicFields: {} });
  expect(selectIsInventoryLoaded(store.getState())).toBe(false);
});
