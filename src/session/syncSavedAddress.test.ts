import { act, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { setCart } from '@/cart/cartSlice';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { selectHasAddressSyncFailed, selectIsHubIdValid } from '@/state/session/sessionSelectors';
import { setIsHubIdValid, setIsLoggedIn } from '@/state/session/sessionSlice';
import { setUserState } from '@/state/user/userSlice';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { withoutPauses } from '@/testing/withoutPauses';
import { exampleAddress, openSession } from '../../server/testing/customers.ts';
import { logOutUser } from './logOutUser';
import { retryFailedRequests } from './retryFailedRequests';
import { saveInAccount } from './savedAddresses';
import { lookUpOrderAddress, settleOrderAddress, syncSavedAddress } from './syncSavedAddress';
import { useOrderAddress } from './useOrderAddress';
import { useSavedAddress } from './useSavedAddress';

type AppStore = ReturnType<typeof createStore>;

/** Where Ana lives, with the flat that she had before. */
const home = { id: 'address-ana-home', aptNumber: '24', lat: -23.5629, lng: -46.669 };
/** A guest's own. */
const typed = { route: 'Held', aptNumber: '', isActive: true, lat: -23.5, lng: -46.6 };

/** Starts as a guest who holds the address; `signInAna` resolves once the requests are answered. */
async function start(deliveryAddress: DeliveryAddress, useHooks = useSavedAddress) {
  const server = connectServer();
  const store = createStore({ hub: { hubId: 'hub-br-sao-paulo', deliveryAddress } });
  await renderHookWithApp(useHooks, {
    store,
    screens: { NativeCheckoutScreen: () => null },
  });
  const signInAna = async () => {
    await act(() => signIn(server.world, store));
    await waitFor(() => expect(server.variablesOf('Addresses')).toHaveLength(1));
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  };
  return { ...server, store, signInAna, held: () => selectDeliveryAddress(store.getState()) };
}

test.each([
  ['other details than the account has: corrected', home, 0, { id: home.id, aptNumber: '42' }],
  ['no id: saved', typed, 1, { route: 'Held', labelId: '999' }],
  ['no position: replaced', { countryCode: 'BR' }, 0, { id: home.id }],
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
  ['vanished', (store: AppStore) => void store.dispatch(setUserState())],
])(
  'of the address of a customer who has %s, only the place stays, and the next account does not get it',
  async (_case, leave) => {
    const { store, signInAna, held, variablesOf, world } = await start({
      ...typed,
      id: 'address-of-another-customer',
      aptNumber: '7',
      deliveryInstructions: 'The key is under the pot',
    });
    await act(async () => leave(store));
    expect(held()).toMatchObject({ route: 'Held', lat: typed.lat });
    expect(JSON.stringify(held())).not.toMatch(/another|key|"7"/);
    await signInAna();
    expect(held().id).toBe(home.id);
    expect(variablesOf('AddUserAddress')).toEqual([]);
    expect(openSession(world, 'Ana').person.addresses).toHaveLength(2);
  },
);

test('after the deletion of another account, this one brings its address and hub', async () => {
  const { signInAna, store } = await start({ countryCode: 'BR' });
  store.dispatch(setIsHubIdValid(false));
  await signInAna();
  await waitFor(() => expect(selectIsHubIdValid(store.getState())).toBe(true));
});

test('a corrected flat does not make an address deliverable', async () => {
  const { signInAna, store, held } = await start(home);
  store.dispatch(setIsHubIdValid(false));
  await signInAna();
  expect(held().aptNumber).toBe('42');
  expect(selectIsHubIdValid(store.getState())).toBe(false);
});

test('which of two flats in a building is meant, the customer says when they order', async () => {
  const { signInAna, held, world } = await start({ lat: home.lat, lng: home.lng });
  const { addresses } = openSession(world, 'Ana').person;
  const [flat] = addresses;
  if (flat) addresses.push({ ...flat, id: 'address-ana-parents', aptNumber: '43' });
  addresses.forEach((address) => Object.assign(address, { isActive: false }));
  await signInAna();
  expect(held()).toEqual({ lat: home.lat, lng: home.lng });
});

const chosen = { id: 'address-ana-office', route: 'Chosen', lat: -23.6, lng: -46.7 };

test.each([
  ['signs out', logOutUser, { countryCode: 'BR' }],
  [
    'chooses another address',
    (store: AppStore) => void store.dispatch(updateHubState({ deliveryAddress: chosen })),
    chosen,
  ],
])(
  'a customer who %s while the hub of their address is looked up does not get that address',
  async (_case, change, expected) => {
    const { signInAna, held, intercept, store } = await start({ countryCode: 'BR' });
    const response = Promise.withResolvers<void>();
    intercept('hubDataByCoordinatesFromHubConfig', (_, forward) => response.promise.then(forward));
    await signInAna();
    await act(async () => change(store));
    response.resolve();
    await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
    expect(held()).toEqual(expected);
  },
);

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

test.each([
  ['of the account', chosen.id, [false, true, false]],
  ['that is new', undefined, [false, false, true]],
])(
  'the saved copy does not overwrite an address %s that was chosen meanwhile',
  async (_case, id, active) => {
    const { signInAna, held, intercept, store, variablesOf, world } = await start(typed);
    const deliveryAddress = { ...chosen, id };
    intercept('AddUserAddress', (_operation, forward) => {
      store.dispatch(updateHubState({ deliveryAddress }));
      return forward();
    });
    await signInAna();
    expect(variablesOf('AddUserAddress')).toHaveLength(1);
    expect(held()).toEqual(deliveryAddress);
    const { addresses } = openSession(world, 'Ana').person;
    expect(addresses.map(({ isActive }) => isActive)).toEqual(active);
  },
);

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
  const { signInAna, held, store, control, world } = await start(typed);
  control('add-fault', { kind, operation });
  await signInAna();
  await waitFor(() => expect(selectHasAddressSyncFailed(store.getState())).toBe(true));

  // The second call finds the first one's requests in flight.
  act(() => {
    store.dispatch(retryFailedRequests());
    store.dispatch(retryFailedRequests());
  });
  await waitFor(() => expect(held().id).toBeTruthy());
  const { addresses } = openSession(world, 'Ana').person;
  expect(addresses.slice(2)).toMatchObject([{ id: held().id, route: 'Held' }]);
});

test('an address that a full account would refuse stays on the phone', async () => {
  const { store, world, held, variablesOf } = await start(typed);
  await act(() => signIn(world, store, 'Renata'));
  await act(() => store.dispatch(syncSavedAddress()));
  expect(variablesOf('AddUserAddress')).toEqual([]);
  expect(selectHasAddressSyncFailed(store.getState())).toBe(false);
  expect(held()).toEqual(typed);
});

function returnToApp() {
  for (const state of ['hidden', 'visible']) {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
    document.dispatchEvent(new Event('visibilitychange'));
  }
}

test('on return to the app, a correction counts at once, and another place waits for the order', async () => {
  const { store, signInAna, held, world } = await start(home);
  await signInAna();
  const [saved] = openSession(world, 'Ana').person.addresses;
  Object.assign(saved ?? {}, { aptNumber: '42 B' });
  act(returnToApp);
  await waitFor(() => expect(held().aptNumber).toBe('42 B'));

  store.dispatch(setCart({ beans: [{}] }));
  Object.assign(saved ?? {}, { lat: -23.55, aptNumber: '1' });
  act(returnToApp);
  await act(() => store.dispatch(syncSavedAddress()));
  expect(held()).toMatchObject({ lat: home.lat, aptNumber: '42 B' });
});

test('a checkout that opens before the response keeps the address of its order', async () => {
  const { store, world, held, intercept } = await start(home);
  intercept('Addresses', (_operation, forward) => {
    navigationRef.navigate('NativeCheckoutScreen');
    return forward();
  });
  await act(() => signIn(world, store));
  await act(() => store.dispatch(syncSavedAddress()));
  expect(held().aptNumber).toBe(home.aptNumber);
});

const correct = (aptNumber: string) =>
  saveInAccount({ ...exampleAddress('São Paulo'), id: home.id, aptNumber }).catch(() => undefined);

test('nothing is ordered to a flat whose correction is still being saved', async () => {
  const server = await start(home);
  await server.signInAna();
  const gate = Promise.withResolvers<void>();
  server.intercept('EditUserAddress', (_operation, forward) => gate.promise.then(forward));
  const correction = correct('7');
  let outcome: unknown;
  await withoutPauses(server, async () => {
    outcome = await server.store.dispatch(settleOrderAddress());
  });
  expect(outcome).toMatchObject({ error: { message: 'The address is still being saved' } });
  gate.resolve();
  await correction;
});

test.each<[string, number, () => unknown]>([
  ['are known', 0, () => undefined],
  ['could not be loaded', 1, () => undefined],
  ['have been corrected since', 1, () => correct('7')],
  [
    'may have changed on another phone',
    1,
    () => vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 6 * 60_000),
  ],
])('when the addresses %s, the order sends %i requests for them', async (state, count, change) => {
  const { signInAna, control, store, operations, variablesOf } = await start(home);
  await signInAna();
  if (state === 'could not be loaded') {
    control('add-fault', { kind: 'graphql-error', operation: 'Addresses' });
  }
  store.dispatch(lookUpOrderAddress());
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  await change();
  operations.length = 0;
  await act(() => store.dispatch(settleOrderAddress()).unwrap());
  expect(variablesOf('Addresses')).toHaveLength(count);
});

test('an address that is saved in the cart holds up no order', async () => {
  const server = await start(typed, () => {
    useSavedAddress();
    useOrderAddress();
  });
  await act(() => signIn(server.world, server.store));
  await waitFor(() => expect(server.held().id).toBeDefined());
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  server.operations.length = 0;
  await act(() => server.store.dispatch(settleOrderAddress()).unwrap());
  expect(server.variablesOf('Addresses')).toEqual([]);
});

test('of two quick corrections the last one counts, and the first is not repeated', async () => {
  const { signInAna, held, intercept, store, variablesOf, world } = await start(home);
  await signInAna();
  let second: Promise<unknown> | undefined;
  intercept('EditUserAddress', (_operation, forward) => {
    if (second) return forward();
    second = correct('8');
    throw new TypeError('Failed to fetch');
  });
  const first = correct('7');
  await waitFor(() => expect(second).toBeDefined());
  // Started before the second one has arrived.
  await act(() => store.dispatch(syncSavedAddress()));
  expect(held().aptNumber).toBe('8');
  await Promise.all([first, second]);
  expect(variablesOf('EditUserAddress')).toHaveLength(2);
  expect(openSession(world, 'Ana').person.addresses[0]?.aptNumber).toBe('8');
});

test('a correction that takes long to arrive does not replace the next one', async () => {
  const { signInAna, control, variablesOf, world } = await start(home);
  await signInAna();
  control('add-fault', { kind: 'delay', operation: 'EditUserAddress', delayMs: 300 });
  const first = correct('7');
  await waitFor(() => expect(variablesOf('EditUserAddress')).toHaveLength(1));
  await Promise.all([first, correct('8')]);
  expect(openSession(world, 'Ana').person.addresses[0]?.aptNumber).toBe('8');
});
