import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { fetchAllCategories, fetchDynamicProductFields } from '@/api/services/catalog';
import { setupStore } from '@/app/store';
import { useGetBundles } from '@/cart/bundles/useGetBundles';
import { retryFailedRequests } from '@/session/retryFailedRequests';
import { updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { updateUserState } from '@/state/user/userSlice';
import { connectServer } from '@/testing/connectServer';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import type { Screen } from '../../../server/world/schedules.ts';
import { processInventoryResponse, processProductsDynamicFieldsResponse } from '../catalogRefresh';
import type { EditorialContainer } from '../editorials/editorialRecords';
import {
  selectActiveOrderContainers,
  selectCampaignsScreenData,
  selectCartContainers,
  selectCategoryEditorialGroupsData,
  selectEditorialGroupsData,
  selectEditorialGroupsDataLoading,
  selectHiddenCampaigns,
  selectHomeContainers,
  selectSearchContainers,
} from '../editorials/editorialsSelectors';
import { setHiddenCampaigns } from '../editorials/editorialsSlice';
import { fetchActiveOrderEditorials } from '../editorials/fetchActiveOrderEditorials';
import { selectCategories } from '../productsSelectors';
import { setCategories } from '../productsSlice';
import { useEditorialGroups } from './useEditorialGroups';

const SAO_PAULO = 'hub-br-sao-paulo';
const MEXICO = 'hub-mx-ciudad-de-mexico';
const POLL_MS = 300_000;

let server: ReturnType<typeof connectServer>;
let store: ReturnType<typeof setupStore>;

const NEW_USER_HOME = 'GetCurrentNewUserHomeSchedule';
const requested = () => server.operations.map(({ name }) => name);

beforeEach(() => {
  vi.useFakeTimers();
  server = connectServer();
  store = setupStore();
});
afterEach(() => {
  vi.useRealTimers();
});

function useShop() {
  useGetBundles();
  useEditorialGroups();
}

const reply = (body: object) => () => Response.json(body);
const fail = (message: string) => reply({ errors: [{ message }] });
const profile = (segment: string) =>
  reply({ data: { getUserProfile: { segments: [{ id: segment, name: segment }] } } });

/** Opens the shop of a hub, with its catalogue, and waits for what is planned for it. */
async function open(hubId = SAO_PAULO, assortmentType: AssortmentType = AssortmentType.Core) {
  await createGraphqlClient();
  const { dispatch } = store;
  const timeZone = 'America/Sao_Paulo';
  dispatch(updateHubState({ hubId, timeZone, currentAssortment: assortmentType }));
  const [categories, prices] = await Promise.all([
    fetchAllCategories(hubId),
    fetchDynamicProductFields(hubId),
  ]);
  dispatch(processInventoryResponse({ data: categories.data, assortmentType }));
  dispatch(processProductsDynamicFieldsResponse({ data: prices.data, assortmentType }));
  await renderHookWithApp(useShop, { store });
  await wait(2000);
}

function signIn(getUserProfile: () => Response) {
  server.intercept('GetUserProfile', getUserProfile);
  store.dispatch(updateUserState({ id: 'phone|1' }));
  store.dispatch(setIsLoggedIn(true));
}

const shownOf = (containers: EditorialContainer[]) =>
  containers.flatMap((row) => row.campaignsWidgetData.map(({ id }) => id));
const homeRows = () => selectHomeContainers(store.getState());
const widgetsOfHome = () => homeRows().map(({ containerType }) => containerType);

/** The campaigns that a hub has planned for a screen, but for the hidden ones. */
const plannedFor = (screen: Screen, hubId = SAO_PAULO) =>
  server.world.schedules
    .get(hubId)
    ?.[screen].flatMap(({ schedules }) => schedules.map(({ campaign }) => campaign))
    .filter(({ fields }) => !fields.some(({ id }) => id === 'HIDE_CAMPAIGN'))
    .map(({ id }) => id);

const { Core, Plus } = AssortmentType;
const noProfile = 'Failed loading UserProfile by _id 1';

test.each<[string, Screen, boolean, string, AssortmentType, (() => Response)?]>([
  ['a guest', 'newUserHome', true, SAO_PAULO, Core],
  ['a guest where nothing is planned for newcomers', 'home', true, MEXICO, Core],
  ['a guest in the plus assortment', 'superHome', false, `${SAO_PAULO}-plus`, Plus],
  ['a Mexican guest in the plus assortment', 'superHome', false, `${MEXICO}-plus`, Plus],
  ['a customer', 'home', false, SAO_PAULO, Core, profile('returning-user')],
  ['a customer without an order', 'newUserHome', true, SAO_PAULO, Core, profile('nrr-new')],
  ['a customer without a profile', 'newUserHome', true, SAO_PAULO, Core, fail(noProfile)],
  ['a customer whose profile fails', 'home', false, SAO_PAULO, Core, fail('Profiles are down')],
])('%s sees all that is planned for %s', async (_who, screen, isNew, hubId, type, respond) => {
  if (respond) signIn(respond);
  await open(hubId, type);
  expect(shownOf(homeRows())).toEqual(plannedFor(screen, hubId));
  expect(selectEditorialGroupsData(store.getState()).isNewUserScheduleView).toBe(isNew);
  expect(selectEditorialGroupsDataLoading(store.getState())).toBe(false);
});

test('home never looks empty while a guest waits for the regular home schedule', async () => {
  const looksEmpty = vi.fn<() => void>();
  store.subscribe(() => {
    const isWaiting = selectEditorialGroupsDataLoading(store.getState());
    const isRequested = requested().includes('GetCurrentNewUserHomeSchedule');
    if (isRequested && !isWaiting && !homeRows().length) looksEmpty();
  });
  await open(MEXICO);
  expect(homeRows().length).toBeGreaterThan(0);
  expect(looksEmpty).not.toHaveBeenCalled();
});

test('categories, search and cart show what is planned for them, the cart one lane', async () => {
  await open();
  const state = store.getState();
  const { containers, categoryContainers } = selectCategoryEditorialGroupsData(state);
  expect(shownOf(containers)).toEqual(plannedFor('category'));
  expect(categoryContainers.fruit).toEqual([containers[0]]);
  expect(shownOf(selectSearchContainers(state))).toEqual(plannedFor('search'));
  const cart = plannedFor('cart') ?? [];
  expect(shownOf(selectCartContainers(state))).toEqual(cart.slice(0, 1));
  expect(Object.keys(selectCampaignsScreenData(state))).toEqual(expect.arrayContaining(cart));
});

test.each([
  ['where a hub delivers', { lat: -23.5563, lng: -46.6582 }, ['DEEPLINK', 'SURVEYS_WIDGET']],
  ['without a place', {}, []],
])('an order %s shows what is planned for it', async (_where, deliveryAddress, types) => {
  await createGraphqlClient();
  store.dispatch(updateHubState({ deliveryAddress }));
  const loaded = store.dispatch(fetchActiveOrderEditorials());
  await wait(2000);
  await loaded;
  const rows = selectActiveOrderContainers(store.getState());
  expect(rows.map(({ containerType }) => containerType)).toEqual(types);
});

test('a poll replaces only the changed rows and shows no loading state', async () => {
  const hubId = `${SAO_PAULO}-plus`;
  await open(hubId, Plus);
  const before = homeRows();
  const loading = vi.fn<(isLoading: boolean) => void>();
  store.subscribe(() => loading(selectEditorialGroupsDataLoading(store.getState())));
  server.operations.length = 0;
  await wait(POLL_MS);
  expect(requested()).toContain('GetCurrentSuperSchedule');
  expect(homeRows()).toBe(before);

  const [eggs] = server.world.schedules.get(hubId)?.superHome ?? [];
  if (eggs?.schedules[1]) eggs.schedules[1].campaign.title = 'Novo';
  await wait(POLL_MS);
  const changed = homeRows().filter((row, index) => row !== before[index]);
  expect(changed).toEqual([homeRows()[0]]);
  expect(changed[0]?.campaignsWidgetData[0]).toBe(before[0]?.campaignsWidgetData[0]);
  expect(changed[0]?.campaignsWidgetData[1]?.title).toBe('Novo');
  expect(loading).not.toHaveBeenCalledWith(true);
});

test('a screen keeps its rows when a poll fails, but not those of another hub', async () => {
  await open();
  const rows = () =>
    [selectCartContainers, selectSearchContainers, selectCategoryEditorialGroupsData].map(
      (selectRows) => selectRows(store.getState()),
    );
  const before = rows();
  const none = [[], [], { containers: [], categoryContainers: {} }];
  const planned = [
    ['GetCurrentCartSchedule', 'getCurrentCartSchedule'],
    ['GetCurrentSearchSchedule', 'getCurrentSearchSchedule'],
    ['GetCurrentCategoryScheduleFilter', 'getCurrentCategorySchedule'],
  ] as const;
  planned.forEach(([operation]) => server.intercept(operation, fail('Down')));
  await wait(POLL_MS);
  expect(rows()).toEqual(before);

  for (const [operation, field] of planned) {
    server.intercept(operation, reply({ data: { [field]: [] } }));
  }
  await wait(POLL_MS);
  expect(rows()).toMatchObject(none);

  planned.forEach(([operation]) => server.intercept(operation, (_sent, forward) => forward()));
  await wait(POLL_MS);
  expect(rows()).not.toMatchObject(none);
  planned.forEach(([operation]) => server.intercept(operation, fail('Down')));
  act(() => void store.dispatch(updateHubState({ hubId: MEXICO })));
  await wait(2000);
  expect(rows()).toMatchObject(none);
});

test('a failure shows the error row only when home has no earlier rows', async () => {
  const banner = ['VOND_ERROR_BANNER'];
  const recover = server.intercept(NEW_USER_HOME, fail('Down'));
  await open();
  expect(widgetsOfHome()).toEqual(banner);

  recover();
  await wait(POLL_MS);
  const shown = homeRows();
  expect(shownOf(shown)).toEqual(plannedFor('newUserHome'));

  server.intercept(NEW_USER_HOME, fail('Down'));
  await wait(POLL_MS);
  expect(homeRows()).toBe(shown);

  const unreadable = [{ id: '1', container: { id: 'DEEPLINK' }, schedules: null }];
  server.intercept(
    NEW_USER_HOME,
    reply({
      data: { getCurrentNewUserHomeSchedule: unreadable },
    }),
  );
  await wait(POLL_MS);
  expect(widgetsOfHome()).toEqual(banner);
});

test('a guest sees the error row when the regular home schedule fails, until a poll brings it', async () => {
  const recover = server.intercept('GetCurrentHomeSchedule', fail('Down'));
  await open(MEXICO);
  expect(widgetsOfHome()).toEqual(['VOND_ERROR_BANNER']);
  recover();
  await wait(POLL_MS);
  expect(shownOf(homeRows())).toEqual(plannedFor('home', MEXICO));
});

test('a schedule that failed is asked for again with the other failed requests', async () => {
  const recover = server.intercept(NEW_USER_HOME, fail('Down'));
  await open();
  recover();
  act(() => void store.dispatch(retryFailedRequests()));
  await wait(2000);
  expect(shownOf(homeRows())).toEqual(plannedFor('newUserHome'));
});

test('the error row stays while the next poll is in flight', async () => {
  server.intercept(NEW_USER_HOME, fail('Down'));
  await open();
  const response = Promise.withResolvers<void>();
  server.intercept(NEW_USER_HOME, (_operation, forward) => response.promise.then(forward));
  await wait(POLL_MS);
  expect(server.variablesOf(NEW_USER_HOME)).toHaveLength(2);
  expect(widgetsOfHome()).toEqual(['VOND_ERROR_BANNER']);

  response.resolve();
  await wait(2000);
  expect(shownOf(homeRows())).toEqual(plannedFor('newUserHome'));
});

test('a campaign marked hidden goes, one that a link has revealed stays', async () => {
  signIn(profile('returning-user'));
  await open();
  const [secret = ''] = Object.keys(selectHiddenCampaigns(store.getState()));
  expect(selectHiddenCampaigns(store.getState())).toEqual({ [secret]: true });
  expect(shownOf(homeRows())).not.toContain(secret);

  act(() => void store.dispatch(setHiddenCampaigns({ [secret]: false })));
  await wait(POLL_MS);
  expect(shownOf(homeRows())).toContain(secret);
});

test('refetches after signing out, and not for the same categories in another order', async () => {
  signIn(profile('returning-user'));
  await open();
  server.operations.length = 0;
  act(() => void store.dispatch(setCategories(selectCategories(store.getState()).toReversed())));
  await wait(2000);
  expect(requested()).toEqual([]);

  server.intercept('GetCurrentSearchSchedule', fail('Down'));
  act(() => {
    store.dispatch(updateUserState({ id: '' }));
    store.dispatch(setIsLoggedIn(false));
  });
  await wait(20_000);
  expect(shownOf(homeRows())).toEqual(plannedFor('newUserHome'));
  expect(requested().filter((operation) => operation.includes('Schedule'))).toEqual([
    'GetCurrentNewUserHomeSchedule',
    'GetCurrentCategoryScheduleFilter',
    'GetCurrentSearchSchedule',
    'GetCurrentCartSchedule',
  ]);
});
