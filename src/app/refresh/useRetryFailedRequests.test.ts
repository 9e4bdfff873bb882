import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { signInService } from '@/platform/services/signIn';
import { SignInError } from '@/platform/services/signInError';
import { updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { exampleAddress } from '../../../server/testing/customers.ts';
import { startApp } from '../startApp';
import { useCatalogueRefresh } from './useCatalogueRefresh';
import { useRetryFailedRequests } from './useRetryFailedRequests';

const HUB = 'hub-br-sao-paulo';
const appData = { hubId: HUB, deliveryAddress: exampleAddress('São Paulo') };
const beans = { beans: [{ sourceScreen: 'Home' }] };

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const fail = () => new Response('Unavailable', { status: 503 });

let server: ReturnType<typeof connectServer>;

beforeEach(() => {
  vi.useFakeTimers();
  server = connectServer();
});
afterEach(() => {
  vi.useRealTimers();
});

function useRefresh() {
  useRetryFailedRequests();
  useCatalogueRefresh();
}

async function start(stored: object = appData) {
  localStorage.setItem('appData', JSON.stringify(stored));
  localStorage.setItem('cart', JSON.stringify(beans));
  const store = createStore();
  const started = store.dispatch(startApp());
  await pass(20_000);
  await started;
  await renderHookWithApp(useRefresh, { store });
  return store;
}

function reportOnline(isOnline: boolean) {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  act(() => void window.dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
}

test('after an offline start, hub, settings, user and catalogue load as soon as the network is back', async () => {
  await signIn(server.world);
  server.world.isOnline = false;
  const store = await start();
  reportOnline(false);
  // Until the first retries have failed too.
  await pass(10_000);
  expect(store.getState()).toMatchObject({
    hub: appData,
    session: { isLoggedIn: false, isHubIdValid: true },
  });

  server.world.isOnline = true;
  reportOnline(true);
  await pass(1000);
  const { hub, session, cart } = store.getState();
  expect(hub).toMatchObject({
    deliveryConfiguration: { value: expect.any(Number) },
    hubEta: { state: 'OPEN' },
    inactiveHub: { hubId: `${HUB}-plus` },
  });
  expect(session).toMatchObject({
    isLoggedIn: true,
    isHubIdValid: true,
    featureFlags: { tovuPlusV1: { isEnabled: true } },
  });
  expect(session.countries).not.toHaveLength(0);
  expect(cart.productsMap).toEqual(beans);
  expect(selectIsInventoryLoaded(store.getState())).toBe(true);

  // Retries that were due before the network came back.
  await pass(3000);
  server.operations.length = 0;
  await pass(120_000);
  expect(server.operations).toEqual([]);
});

test.each([
  ['the stored hub', appData, true],
  ['another hub', { ...appData, hubId: 'closed' }, true],
  ['no hub', { ...appData, deliveryAddress: exampleAddress('Outside every area') }, false],
])(
  'a hub lookup that timed out is repeated, finds %s and leaves the cart',
  async (_case, stored, isValid) => {
    const restore = server.intercept(
      'hubDataByCoordinatesFromHubConfig',
      () => new Promise(() => {}),
    );
    const store = await start(stored);
    await pass(30_000);
    expect(store.getState().session.isHubIdValid).toBe(true);

    restore();
    await pass(70_000);
    const state = store.getState();
    expect(state.hub.hubId).toBe(HUB);
    expect(state.hub.hubState).toBe(isValid ? 'OPEN' : undefined);
    expect(state.session.isHubIdValid).toBe(isValid);
    expect(state.cart.productsMap).toEqual(beans);
  },
);

test('an address that no hub serves for a while is shopped at again as soon as one does', async () => {
  const setServing = (isServing: boolean) =>
    ['core', 'plus'].forEach((assortment) =>
      server.control('set-serving', { assortment, isServing }),
    );
  setServing(false);
  const store = await start();
  expect(store.getState().session.isHubIdValid).toBe(false);
  setServing(true);
  await pass(60_000);
  expect(store.getState().session.isHubIdValid).toBe(true);
  expect(store.getState().cart.productsMap).toEqual(beans);
});

test.each([
  ['a failed', fail],
  ['an empty', () => Response.json({ data: { hubByCoordinates: null } })],
])(
  '%s settings response leaves a plus customer in plus, and is asked for again',
  async (_case, respond) => {
    const restore = server.intercept('hubConfigurationFromHubConfig', respond);
    const inPlus = { hubId: `${HUB}-plus`, currentAssortment: AssortmentType.Plus };
    const store = await start({ ...appData, ...inPlus });
    expect(store.getState().hub).toMatchObject(inPlus);
    expect(store.getState().session.showSuperTovuUnavailableModal).toBe(false);

    restore();
    await pass(10_000);
    expect(store.getState().hub).toMatchObject(inPlus);
    expect(store.getState().session.featureFlags.tovuPlusV1).toEqual({ isEnabled: true });
  },
);

test('settings that arrive late and disable plus still force the switch to core', async () => {
  server.intercept('hubConfigurationFromHubConfig', fail);
  const store = await start({ ...appData, hubId: `${HUB}-plus`, currentAssortment: 'PLUS' });
  server.intercept('hubConfigurationFromHubConfig', () =>
    Response.json({ data: { hubByCoordinates: { hubConfiguration: { tovuPlusV1: false } } } }),
  );
  await pass(10_000);
  expect(store.getState().hub).toMatchObject({ hubId: HUB, currentAssortment: 'CORE' });
  expect(store.getState().session.showSuperTovuUnavailableModal).toBe(true);
});

test('a token that cannot be renewed leaves the user unknown until it can', async () => {
  await signIn(server.world);
  const getIdToken = vi
    .spyOn(signInService, 'getIdToken')
    .mockRejectedValue(new SignInError('auth/network-request-failed', 'Offline'));
  const store = await start();
  expect(store.getState().user.authStatus).toBeUndefined();

  getIdToken.mockRestore();
  await pass(10_000);
  expect(store.getState().session.isLoggedIn).toBe(true);
});

test('an inactive hub whose lookup failed after a move is looked up again', async () => {
  const store = await start();
  const restore = server.intercept('hubByCoordinatesFromHubConfig', fail);
  store.dispatch(updateHubState({ deliveryAddress: { ...appData.deliveryAddress, lat: -23.55 } }));
  await pass(20_000);
  expect(store.getState().hub.inactiveHub).toEqual({});

  restore();
  await pass(70_000);
  expect(store.getState().hub.inactiveHub.hubId).toBe(`${HUB}-plus`);
});

test('a catalogue that was under way when the network changed is asked for again at once', async () => {
  const restore = server.intercept('allCategories', () => new Promise(() => {}));
  const store = await start();
  restore();
  await pass(5000);
  expect(selectIsInventoryLoaded(store.getState())).toBe(false);

  reportOnline(false);
  reportOnline(true);
  await pass(1000);
  expect(selectIsInventoryLoaded(store.getState())).toBe(true);
});

test('a shop that was missing through a long tunnel is there soon after it', async () => {
  server.world.isOnline = false;
  const store = await start();
  await pass(400_000);
  // No phone reports it.
  server.world.isOnline = true;
  await pass(10_000);
  await pass(1000);
  expect(selectIsInventoryLoaded(store.getState())).toBe(true);
});

test.each([
  ['responds with errors', fail],
  ['refuses connections', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['no longer responds', () => new Promise<never>(() => {})],
])('a server that %s is soon left alone', async (_case, respond) => {
  server.intercept('*', respond);
  await start();
  await pass(60_000);
  server.operations.length = 0;
  await pass(5 * 60_000);
  expect(server.operations.length / 5).toBeLessThan(30);
});

test('a failed request for the opening state is repeated', async () => {
  const restore = server.intercept('hubEtaByCoordinatesFromHubConfig', fail);
  const store = await start();
  expect(store.getState().hub.hubEta).toBeUndefined();

  restore();
  await pass(10_000);
  expect(store.getState().hub.hubEta?.state).toBe('OPEN');
});
