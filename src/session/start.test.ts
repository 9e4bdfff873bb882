import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createApp } from '../../server/http/createApp.ts';
import { type World, createWorld } from '../../server/world/world.ts';

// The sign-in token leaves the phone encrypted only.
vi.mock('@/platform/services/serverOrigin', () => ({ SERVER_ORIGIN: 'https://tovu.test' }));

const AUGUSTA = { formattedAddress: 'Rua Augusta, 1500', lat: -23.5563, lng: -46.6582 };
const HUB = 'hub-br-sao-paulo';
const beans = { beans: [{ sourceScreen: 'Home' }] };

let world: World;

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  world = createWorld();
  const answer = createApp(world);
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => answer(new Request(url, init)));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const stored = (key: string): unknown => JSON.parse(localStorage.getItem(key) ?? 'null');
const storeAll = (values: Record<string, unknown>) =>
  Object.entries(values).forEach(([key, value]) =>
    localStorage.setItem(key, JSON.stringify(value)),
  );

/** The app as a new process finds it: nothing in memory, everything in the phone's store. */
async function startApp() {
  vi.resetModules();
  const { store } = await import('@/app/store');
  const { createGraphqlClient } = await import('@/api/client/graphqlClient');
  const { initAppStateAction } = await import('./initAppState');
  const { recordedCalls } = await import('@/platform/browser/recorder');
  await createGraphqlClient();
  const ready = store.dispatch(initAppStateAction());
  // Whatever the servers do, the customer waits no longer for the first screen.
  await vi.advanceTimersByTimeAsync(9000);
  await ready;
  // The session goes on behind the first screen.
  await vi.advanceTimersByTimeAsync(15_000);
  return { store, state: store.getState(), recordedCalls };
}

function signIn(): string {
  const [person] = world.people.values();
  if (!person) throw new Error('Nobody lives here');
  world.sessions.set('token', { personId: person.id, endsAt: Date.now() + 1e9 });
  localStorage.setItem('signIn.token', 'token');
  return person.id;
}

test('a first start creates the installation, takes the default language and guesses no hub', async () => {
  const { state, recordedCalls } = await startApp();
  const { session, hub } = state;
  expect(session).toMatchObject({
    isLoggedIn: false,
    isHubIdValid: true,
    localeConfig: { languageCode: 'pt', locale: 'pt-BR' },
    installationIdentifier: localStorage.getItem('installationIdentifier'),
    featureFlags: { userPaymentMethods: { isEnabled: true } },
  });
  expect(session.countries).not.toHaveLength(0);
  expect(hub.hubId).toBe('');
  expect(recordedCalls('remoteLogs').at(-1)?.args).toEqual([{ id: `guest-${session.sessionId}` }]);

  const again = await startApp();
  expect(again.state.session.installationIdentifier).toBe(session.installationIdentifier);
  expect(again.state.session.sessionId).not.toBe(session.sessionId);
});

test('a browser that stores nothing gets its session all the same', async () => {
  const refuse = () => {
    throw new Error('Storage is switched off');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse, removeItem: refuse });
  vi.spyOn(console, 'error').mockReturnValue();
  const { state } = await startApp();
  expect(state.session).toMatchObject({
    localeConfig: { languageCode: 'pt' },
    featureFlags: { userPaymentMethods: { isEnabled: true } },
  });
});

test('a restart opens the hub of the stored address with its settings, hours and cart', async () => {
  storeAll({
    appData: { hubId: HUB, deliveryAddress: AUGUSTA },
    cart: beans,
    cartVoucher: 'TOVU10',
  });
  const { state } = await startApp();
  expect(state.hub).toMatchObject({
    hubId: HUB,
    timeZone: 'America/Sao_Paulo',
    hubEta: { state: 'OPEN' },
    inactiveHub: { hubId: `${HUB}-plus` },
  });
  expect(state.session.featureFlags.tovuPlusV1).toEqual({ isEnabled: true });
  expect(state.cart).toMatchObject({ productsMap: beans, voucher: 'TOVU10' });
});

test('a cart that was filled for another hub is gone, on screen and in the store', async () => {
  storeAll({
    appData: { hubId: 'closed-for-good', deliveryAddress: AUGUSTA },
    cart: beans,
    cartVoucher: 'TOVU10',
  });
  const { state } = await startApp();
  expect(state.hub).toMatchObject({ hubId: HUB, hubCurrencyCode: 'BRL' });
  expect(state.cart.productsMap).toEqual({});
  expect(stored('cart')).toEqual({});
  expect(stored('cartVoucher')).toBeNull();
});

test('a signed-in customer without a stored address gets the saved one', async () => {
  const id = signIn();
  const { state } = await startApp();
  expect(state.user.id).toBe(id);
  expect(state.session.isLoggedIn).toBe(true);
  expect(state.hub.deliveryAddress.formattedAddress).toBeTruthy();
  expect(state.hub.hubId).toBeTruthy();
});

test.each([
  ['without a network', async () => new Response('Offline', { status: 503 })],
  ['with servers that never answer', () => new Promise(() => {})],
])('%s the stored hub and cart open the app and stay stored', async (_case, answer) => {
  const appData = { hubId: HUB, deliveryAddress: AUGUSTA, timeZone: 'America/Sao_Paulo' };
  storeAll({ appData, cart: beans });
  signIn();
  vi.stubGlobal('fetch', answer);
  vi.spyOn(console, 'error').mockReturnValue();
  const { state } = await startApp();
  expect(state.hub).toMatchObject(appData);
  expect(state.session.isHubIdValid).toBe(false);
  expect(state.cart.productsMap).toEqual(beans);
  expect(stored('appData')).toMatchObject(appData);
  expect(stored('cart')).toEqual(beans);
});

test('a slow answer to who is signed in does not hold up the start, and still counts', async () => {
  const id = signIn();
  const answer = globalThis.fetch;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    if (JSON.stringify(init).includes('CheckUserV2')) {
      await new Promise((resolve) => setTimeout(resolve, 20_000));
    }
    return answer(url, init);
  });
  const { state } = await startApp();
  expect(state.user.id).toBe(id);
});
