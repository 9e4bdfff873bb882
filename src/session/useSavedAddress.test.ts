import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { selectHasAddressSyncFailed, selectIsHubIdValid } from '@/state/session/sessionSelectors';
import { setIsHubIdValid, setIsLoggedIn } from '@/state/session/sessionSlice';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { openSession } from '../../server/testing/customers.ts';
import { toConfirmedHubState } from './addressConversions';
import { logOutUser } from './logOutUser';
import { retryFailedRequests } from './retryFailedRequests';
import { syncSavedAddress, useSavedAddress } from './useSavedAddress';

type AppStore = ReturnType<typeof createStore>;

const home = { id: 'address-ana-home', route: 'Held', zip: '01426-003', lat: -23.5, lng: -46.6 };

/** Starts as a guest who holds the address; `signInAna` resolves once the requests are answered. */
async function start(deliveryAddress: DeliveryAddress) {
  const server = connectServer();
  const store = createStore({ hub: { hubId: 'hub-br-sao-paulo', deliveryAddress } });
  await renderHookWithApp(useSavedAddress, { store });
  const signInAna = async () => {
    await act(() => signIn(server.world, store));
    await waitFor(() => expect(server.variablesOf('Addresses')).toHaveLength(1));
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  };
  return { ...server, store, signInAna, held: () => selectDeliveryAddress(store.getState()) };
}

test.each([
  ['the same postal code: kept', home, 0, { id: home.id, route: 'Held' }],
  ['another postal code: replaced', { ...home, zip: '' }, 0, { route: 'Rua Oscar Freire' }],
  ['no id: saved', { ...home, id: '' }, 1, { route: 'Held', labelId: '999' }],
  ['no position: left alone', { route: 'Held' }, 0, { route: 'Held' }],
])('on sign-in, an address with %s', async (_case, address, saves, expected) => {
  const { signInAna, held, variablesOf } = await start(address);
  expect(variablesOf('Addresses')).toEqual([]);
  await signInAna();
  await waitFor(() => expect(held()).toMatchObject(expected));
  expect(variablesOf('AddUserAddress')).toHaveLength(saves);
});

test.each([
  [
    'signed out',
    (store: AppStore) => {
      store.dispatch(setIsLoggedIn(true));
      logOutUser();
    },
  ],
  // As when the sign-in service no longer knows them at a start.
  ['vanished', () => {}],
])(
  'the address of a customer who has %s is not copied into the next account',
  async (_case, leave) => {
    const { store, signInAna, held, variablesOf, world } = await start({
      ...home,
      id: 'address-of-another-customer',
      aptNumber: '7',
      deliveryInstructions: 'The key is under the pot',
    });
    await act(async () => leave(store));
    await signInAna();
    expect(held()).toMatchObject({ route: 'Held', lat: home.lat });
    expect(JSON.stringify(held())).not.toMatch(/another|key|"7"/);
    expect(variablesOf('AddUserAddress')).toEqual([]);
    expect(openSession(world, 'Ana').person.addresses).toHaveLength(2);
  },
);

test('after the deletion of another account, the active address of this one is taken', async () => {
  const { signInAna, held, store, variablesOf } = await start({
    countryCode: 'BR',
    isLeftBehind: true,
  });
  store.dispatch(setIsHubIdValid(false));
  await signInAna();
  await waitFor(() => expect(held()).toMatchObject({ route: 'Rua Oscar Freire' }));
  expect(held().isLeftBehind).toBeUndefined();
  expect(selectIsHubIdValid(store.getState())).toBe(true);
  expect(variablesOf('AddUserAddress')).toEqual([]);
});

test('a customer who signs out while their hub is looked up leaves no address behind', async () => {
  const { signInAna, held, intercept } = await start({ isLeftBehind: true });
  const response = Promise.withResolvers<void>();
  intercept('hubDataByCoordinatesFromHubConfig', (_, forward) => response.promise.then(forward));
  await signInAna();
  await act(async () => logOutUser());
  response.resolve();
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(held()).toEqual({ isLeftBehind: true });
});

test('the place of an earlier customer is saved once a guest has confirmed it as their own', async () => {
  const { store, signInAna, held, variablesOf } = await start({
    ...home,
    id: undefined,
    isLeftBehind: true,
  });
  const hubData = { hubByCoordinates: null, assortment: AssortmentType.Core, isOnlyOne: false };
  const confirmed = toConfirmedHubState(hubData, { ...held(), aptNumber: '7' });
  act(() => void store.dispatch(updateHubState(confirmed)));
  await signInAna();
  expect(variablesOf('AddUserAddress')).toHaveLength(1);
});

test('whoever signs in again gets their address back with its details', async () => {
  const { store, signInAna, held, world } = await start({});
  const [active] = openSession(world, 'Ana').person.addresses;
  act(() => void store.dispatch(updateHubState({ deliveryAddress: { ...active } })));
  await signInAna();
  await act(async () => logOutUser());
  expect(held().aptNumber).toBeUndefined();
  await act(() => signIn(world, store));
  await waitFor(() => expect(held()).toMatchObject({ id: active?.id }));
});

test('the saved copy does not overwrite an address that was chosen meanwhile', async () => {
  const { signInAna, held, intercept, store, variablesOf, world } = await start({
    ...home,
    id: '',
  });
  const chosen = { id: 'address-ana-office', route: 'Chosen', lat: -23.6, lng: -46.7 };
  intercept('AddUserAddress', (_operation, forward) => {
    store.dispatch(updateHubState({ deliveryAddress: chosen }));
    return forward();
  });
  await signInAna();
  expect(variablesOf('AddUserAddress')).toHaveLength(1);
  expect(held()).toEqual(chosen);
  const { addresses } = openSession(world, 'Ana').person;
  expect(addresses.map(({ isActive }) => isActive)).toEqual([false, true, false]);
});

test.each([
  ['is not saved twice', {}, 0],
  ['is saved when its apartment differs', { aptNumber: '999' }, 1],
])(
  "an address without an id that equals the account's active one %s",
  async (_case, changes, saves) => {
    const { signInAna, held, store, variablesOf, world } = await start({});
    const [active] = openSession(world, 'Ana').person.addresses;
    const deliveryAddress = { ...active, ...changes, id: undefined };
    act(() => void store.dispatch(updateHubState({ deliveryAddress })));
    await signInAna();
    await waitFor(() => expect(held().id).toBeDefined());
    expect(variablesOf('AddUserAddress')).toHaveLength(saves);
  },
);

test.each([
  ['Addresses', 'graphql-error'],
  ['AddUserAddress', 'drop-before'],
  ['AddUserAddress', 'drop-after'],
])('after %s met %s, the retry leaves one copy in the account', async (operation, kind) => {
  const { signInAna, held, store, control, world } = await start({ ...home, id: '' });
  control('add-fault', { kind, operation });
  await signInAna();
  await waitFor(() => expect(selectHasAddressSyncFailed(store.getState())).toBe(true));

  // The second call finds the first one's requests in flight.
  act(() => {
    store.dispatch(retryFailedRequests());
    store.dispatch(retryFailedRequests());
  });
  await waitFor(() => expect(held().id).not.toBe(''));
  const { addresses } = openSession(world, 'Ana').person;
  expect(addresses.slice(2)).toMatchObject([{ id: held().id, route: 'Held' }]);
});

test('an address that a full account refuses is not retried', async () => {
  const { store, world, variablesOf } = await start({ ...home, id: '' });
  openSession(world, 'Ana').person.addresses = openSession(world, 'Renata').person.addresses;
  await act(() => signIn(world, store));
  await act(() => store.dispatch(syncSavedAddress()));
  expect(variablesOf('AddUserAddress')).not.toEqual([]);
  expect(selectHasAddressSyncFailed(store.getState())).toBe(false);
});
