import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { selectHubId } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { renderWithApp } from '@/testing/renderWithApp';
import { Bootstrap } from './Bootstrap';

const MINUTE_MS = 60_000;
const AUGUSTA: DeliveryAddress = {
  formattedAddress: 'Rua Augusta, 1500',
  lat: -23.55,
  lng: -46.65,
};

const HUB = { weekHours: null, eta: null, nextOpenTime: null, state: 'OPEN' };
const CATALOGUE = ['allCategories', 'dynamicProductFields'];

let server: ReturnType<typeof connectServer>;
/** By assortment. */
let hubs: Record<string, string | undefined>;

/** The requests since the last call, each as its operation name and its hub or assortment. */
const takeRequests = (names = [...CATALOGUE, 'hubDataByCoordinatesFromHubConfig']) =>
  server.operations
    .splice(0)
    .filter(({ name }) => names.includes(name))
    .map(
      ({ name, variables, headers }) =>
        `${name} ${(variables.hubId as string | undefined) ?? headers.get('x-assortment-type')}`,
    )
    .toSorted();

beforeEach(() => {
  vi.useFakeTimers();
  hubs = { core: 'core', plus: 'plus' };
  server = connectServer();
  server.intercept('*', ({ headers }) => {
    const id = hubs[headers.get('x-assortment-type') ?? 'core'];
    const availableCategories = { categories: [{ id: '1' }], products: [{ sku: '1' }] };
    const data = { hubByCoordinates: id ? { ...HUB, id } : null, availableCategories };
    return Response.json({ data });
  });
});
afterEach(() => {
  vi.useRealTimers();
});

async function setup(hub: Parameters<typeof updateHubState>[0]) {
  await createGraphqlClient();
  const store = createStore();
  store.dispatch(updateHubState({ deliveryAddress: AUGUSTA, ...hub }));
  await vi.advanceTimersByTimeAsync(0);
  takeRequests();
  await renderWithApp(<Bootstrap hubId={selectHubId(store.getState())} />, { store });
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(0);
  return { store, pass };
}

test('polls prices every 5 minutes, categories every 20, and the plus hub every 30', async () => {
  const { store, pass } = await setup({ hubId: 'core' });
  expect(takeRequests()).toEqual([
    'allCategories core',
    'dynamicProductFields core',
    'hubDataByCoordinatesFromHubConfig core',
  ]);
  await pass(5 * MINUTE_MS);
  expect(takeRequests()).toEqual(['dynamicProductFields core']);

  act(() => void store.dispatch(updateHubState({ inactiveHub: { hubId: 'plus' } })));
  await pass(0);
  expect(takeRequests()).toEqual(['allCategories plus', 'dynamicProductFields plus']);
  await pass(15 * MINUTE_MS);
  expect(takeRequests()).toEqual([
    'allCategories core',
    ...Array(3).fill('dynamicProductFields core'),
  ]);
  await pass(15 * MINUTE_MS);
  expect(takeRequests().filter((line) => line.endsWith('plus'))).toHaveLength(2);
});

test.each([
  ['in the same hub', { deliveryAddress: { ...AUGUSTA, formattedAddress: 'Nº 1600' } }, []],
  [
    'in another hub',
    { hubId: 'next', deliveryAddress: { ...AUGUSTA, formattedAddress: 'Rua Javari' } },
    ['allCategories next', 'dynamicProductFields next'],
  ],
])('a new address %s', async (_case, change, expected) => {
  const { store, pass } = await setup({ hubId: 'core' });
  await pass(MINUTE_MS);
  takeRequests();
  if ('hubId' in change) hubs.core = change.hubId;
  act(() => void store.dispatch(updateHubState({ hubId: 'core', ...change })));
  await pass(0);
  expect(takeRequests(CATALOGUE)).toEqual(expected);
});

test('a switch of the assortment checks its hub and loads no catalogue', async () => {
  const { store, pass } = await setup({ hubId: 'core', inactiveHub: { hubId: 'plus' } });
  takeRequests();
  act(() => void store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus })));
  await pass(0);
  expect(takeRequests()).toEqual(['hubDataByCoordinatesFromHubConfig plus']);
});

test('returning to the foreground marks the hub invalid when none serves the address', async () => {
  const { store, pass } = await setup({ hubId: 'core' });
  takeRequests();
  hubs = {};
  const show = (state: string) => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  act(() => show('hidden'));
  await pass(0);
  expect(takeRequests()).toEqual([]);
  act(() => show('visible'));
  await pass(1000);
  expect(takeRequests()).toEqual([
    'hubDataByCoordinatesFromHubConfig core',
    'hubDataByCoordinatesFromHubConfig core',
    'hubDataByCoordinatesFromHubConfig plus',
  ]);
  expect(store.getState().session.isHubIdValid).toBe(false);

  hubs = { core: 'core' };
  act(() => show('hidden'));
  act(() => show('visible'));
  await pass(0);
  expect(store.getState().session.isHubIdValid).toBe(true);
});
