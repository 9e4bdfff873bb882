import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import { selectHubId } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { AppProviders } from '../AppProviders';
import { setupStore } from '../store';
import { Bootstrap } from './Bootstrap';

const MINUTE = 60_000;
const AUGUSTA: DeliveryAddress = {
  formattedAddress: 'Rua Augusta, 1500',
  lat: -23.55,
  lng: -46.65,
};

const HUB = { id: 'core', weekHours: null, eta: null, nextOpenTime: null, state: 'OPEN' };
const CATALOGUE = ['allCategories', 'dynamicProductFields'];

/** What the app has asked for since the last look: the operations with the hub or the header. */
let asked: string[];
let isHubFound: boolean;
let isOnline: boolean;

const taken = (operations = [...CATALOGUE, 'hubDataByCoordinatesFromHubConfig']) => {
  const found = asked.filter((line) => operations.includes(line.split(' ')[0] ?? '')).toSorted();
  asked = [];
  return found;
};

beforeEach(() => {
  vi.useFakeTimers();
  asked = [];
  isHubFound = true;
  isOnline = true;
  vi.stubGlobal('fetch', async (_url: string, { body, headers }: RequestInit) => {
    const { operationName, variables } = JSON.parse(body as string);
    const { 'x-assortment-type': assortment } = headers as Record<string, string>;
    asked.push(`${operationName} ${variables.hubId ?? assortment}`);
    if (!isOnline) throw new TypeError('Failed to fetch');
    const data = { hubByCoordinates: isHubFound ? HUB : null, availableCategories: null };
    return new Response(JSON.stringify({ data }));
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function setup(hub: Parameters<typeof updateHubState>[0]) {
  const client = await createGraphqlClient();
  const store = setupStore();
  store.dispatch(updateHubState({ deliveryAddress: AUGUSTA, ...hub }));
  await vi.advanceTimersByTimeAsync(0);
  asked = [];
  render(
    <Provider store={store}>
      <AppProviders client={client}>
        <Bootstrap hubId={selectHubId(store.getState())} />
      </AppProviders>
    </Provider>,
  );
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  await pass(0);
  return { store, pass };
}

test('prices are asked for every 5 minutes and categories every 20, for the super hub every 30', async () => {
  const { store, pass } = await setup({ hubId: 'core' });
  expect(taken()).toEqual([
    'allCategories core',
    'dynamicProductFields core',
    'hubDataByCoordinatesFromHubConfig core',
  ]);
  await pass(5 * MINUTE);
  expect(taken()).toEqual(['dynamicProductFields core']);

  act(() => void store.dispatch(updateHubState({ inactiveHub: { hubId: 'plus' } })));
  await pass(0);
  expect(taken()).toEqual(['allCategories plus', 'dynamicProductFields plus']);
  await pass(15 * MINUTE);
  expect(taken()).toEqual(['allCategories core', ...Array(3).fill('dynamicProductFields core')]);
  await pass(15 * MINUTE);
  expect(taken().filter((line) => line.endsWith('plus'))).toHaveLength(2);
});

test('whoever starts without a network sees the shop soon after it is back', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  isOnline = false;
  const { pass } = await setup({ hubId: 'core' });
  await pass(20_000);
  isOnline = true;
  taken();
  await pass(MINUTE);
  expect(taken(CATALOGUE)).toEqual(['allCategories core', 'dynamicProductFields core']);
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
  await pass(MINUTE);
  taken();
  act(() => void store.dispatch(updateHubState({ hubId: 'core', ...change })));
  await pass(0);
  expect(taken(CATALOGUE)).toEqual(expected);
});

test('a switch of the assortment checks its hub and loads no catalogue', async () => {
  const { store, pass } = await setup({ hubId: 'core', inactiveHub: { hubId: 'plus' } });
  taken();
  act(() => void store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus })));
  await pass(0);
  expect(taken()).toEqual(['hubDataByCoordinatesFromHubConfig plus']);
});

test('whoever comes back is told when no hub serves the address any more', async () => {
  const { store, pass } = await setup({ hubId: 'core' });
  taken();
  isHubFound = false;
  const show = (state: string) => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  act(() => show('hidden'));
  await pass(0);
  expect(taken()).toEqual([]);
  act(() => show('visible'));
  await pass(0);
  expect(taken()).toEqual(['hubDataByCoordinatesFromHubConfig core']);
  expect(store.getState().session.isHubIdValid).toBe(false);
});
