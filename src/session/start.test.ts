import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectServer } from '@/testing/connectServer';
import { signIn } from '@/testing/signIn';

const AUGUSTA = { formattedAddress: 'Rua Augusta, 1500', lat: -23.5563, lng: -46.6582 };
const HUB = 'hub-br-sao-paulo';
const beans = { beans: [{ sourceScreen: 'Home' }] };

let server: ReturnType<typeof connectServer>;

beforeEach(() => {
  vi.useFakeTimers();
  server = connectServer();
});
afterEach(() => {
  vi.useRealTimers();
});

const stored = (key: string): unknown => JSON.parse(localStorage.getItem(key) ?? 'null');
const storeAll = (values: Record<string, unknown>) =>
  Object.entries(values).forEach(([key, value]) =>
    localStorage.setItem(key, JSON.stringify(value)),
  );

/** A cold start: fresh modules, with only the storage left from before. */
async function startApp(arrange?: () => Promise<void>, waitMs = 15_000) {
  vi.resetModules();
  await arrange?.();
  const { store } = await import('@/app/store');
  const { createGraphqlClient } = await import('@/api/client/graphqlClient');
  const { initAppStateAction } = await import('./initAppState');
  const { recordedCalls } = await import('@/platform/browser/recorder');
  await createGraphqlClient();
  const ready = store.dispatch(initAppStateAction());
  // The longest that start-up may block the first screen.
  await vi.advanceTimersByTimeAsync(9000);
  await ready;
  // `initializeSessionState` continues after the first render.
  await vi.advanceTimersByTimeAsync(waitMs);
  return { store, state: store.getState(), recordedCalls };
}

test('a first start creates the installation, takes the default language and has no hub', async () => {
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

test('the session starts even when storage is unavailable', async () => {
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

test('the stored cart does not wait for settings that get no response', async () => {
  storeAll({ appData: { hubId: HUB, deliveryAddress: AUGUSTA }, cart: beans });
  server.intercept('hubConfigurationFromHubConfig', () => new Promise(() => {}));
  const { state } = await startApp(undefined, 0);
  expect(state.cart).toMatchObject({ productsMap: beans });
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

test.each([
  ['stored without a hub', { deliveryAddress: AUGUSTA }, beans],
  [
    'with damaged entries',
    { hubId: HUB, deliveryAddress: AUGUSTA },
    { ...beans, soap: null, milk: {}, eggs: [null] },
  ],
])('a cart %s is kept', async (_case, appData, cart) => {
  storeAll({ appData, cart });
  const { state } = await startApp();
  expect(state.cart.productsMap).toEqual(beans);
});

test.each([
  ['the cart from there', { cart: beans, plusCart: { soap: [{}] } }],
  ['the one from plus when there is none', { plusCart: beans }],
])(
  'a plus customer starts in core where core alone serves them, with %s, and returns later',
  async (_case, carts) => {
    server.control('set-serving', { assortment: 'plus', isServing: false });
    storeAll({
      appData: { hubId: `${HUB}-plus`, deliveryAddress: AUGUSTA, currentAssortment: 'PLUS' },
      ...carts,
    });
    const { state } = await startApp();
    expect(state.hub).toMatchObject({ hubId: HUB, currentAssortment: 'CORE' });
    expect(state.session).toMatchObject({
      isHubIdValid: true,
      showSuperTovuUnavailableModal: true,
    });
    expect(state.cart.productsMap).toMatchObject(beans);

    server.control('set-serving', { assortment: 'plus', isServing: true });
    const { state: later } = await startApp();
    expect(later.hub).toMatchObject({
      hubId: `${HUB}-plus`,
      currentAssortment: 'PLUS',
      inactiveHub: { hubId: HUB },
    });
    expect(later.cart.productsMap).toEqual(carts.plusCart);
    expect(stored('cart')).toEqual('cart' in carts ? beans : {});
  },
);

test('a cart in core stays out of the empty one of a plus customer', async () => {
  storeAll({
    appData: { hubId: `${HUB}-plus`, deliveryAddress: AUGUSTA, currentAssortment: 'PLUS' },
    cart: beans,
  });
  const { state } = await startApp();
  expect(state.hub.currentAssortment).toBe('PLUS');
  expect(state.cart.productsMap).toEqual({});
});

test.each([
  ['was refused', 'refused'],
  ['is gone', null],
])(
  "the details of a customer's address leave the phone when their token %s",
  async (_case, token) => {
    const details = { id: 'home', aptNumber: '12', deliveryInstructions: 'Key under the pot' };
    storeAll({ appData: { hubId: HUB, deliveryAddress: { ...AUGUSTA, ...details } } });
    if (token) localStorage.setItem('signIn.token', token);
    const { state } = await startApp();
    expect(state.hub).toMatchObject({ hubId: HUB, deliveryAddress: AUGUSTA });
    expect(JSON.stringify(state.hub.deliveryAddress)).not.toMatch(/home|12|Key/);
  },
);

test('a signed-in customer without a stored address gets the saved one', async () => {
  const { id } = await signIn(server.world);
  const { state } = await startApp();
  expect(state.user.id).toBe(id);
  expect(state.session.isLoggedIn).toBe(true);
  expect(state.hub.deliveryAddress.formattedAddress).toBeTruthy();
  expect(state.hub.hubId).toBeTruthy();
});

test.each([
  ['without a network', async () => new Response('Offline', { status: 503 })],
  ['with servers that never respond', () => new Promise<Response>(() => {})],
])('%s the stored hub and cart open the app and stay stored', async (_case, respond) => {
  const appData = { hubId: HUB, deliveryAddress: AUGUSTA, timeZone: 'America/Sao_Paulo' };
  storeAll({ appData, cart: beans });
  await signIn(server.world);
  server.interceptAll(respond);
  vi.spyOn(console, 'error').mockReturnValue();
  const { state } = await startApp();
  expect(state.hub).toMatchObject(appData);
  expect(state.session.isHubIdValid).toBe(true);
  expect(state.cart.productsMap).toEqual(beans);
  expect(stored('appData')).toMatchObject(appData);
  expect(stored('cart')).toEqual(beans);
});

test('a slow user check does not block start-up and is applied when it arrives', async () => {
  const { id } = await signIn(server.world);
  server.intercept('CheckUserV2', async (_operation, forward) => {
    await new Promise((resolve) => setTimeout(resolve, 5500));
    return forward();
  });
  const { state } = await startApp();
  expect(state.user.id).toBe(id);
});

test('a sign-in provider that cannot be read does not end start-up', async () => {
  storeAll({ appData: { hubId: HUB, deliveryAddress: AUGUSTA }, cart: beans });
  const { state } = await startApp(async () => {
    const { signInService } = await import('@/platform/services/signIn');
    vi.spyOn(signInService, 'getProviderId').mockImplementation(() => {
      throw new Error('Not configured');
    });
  });
  expect(state.user.authStatus).toBe('NEW_USER');
  expect(state.hub.hubId).toBe(HUB);
  expect(state.cart.productsMap).toEqual(beans);
});
