import { beforeEach, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { isTransportFailure } from '@/api/client/isTransportFailure';
import {
  AddressesDocument,
  AppConfigDocument,
  GetCustomerDataDocument,
  OrderHistoriesDocument,
} from '@/api/operations.generated';
import { mutateInitiateTovuPayment } from '@/api/services/payment';
import { fetchUserAddresses, mutateUpdateUserBirthdate } from '@/api/services/user';
import { setupStore } from '@/app/store';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import { confirmedPaymentOf } from '@/checkout/confirmation/confirmedPayment';
import { processOrder } from '@/checkout/confirmation/processingActions';
import { followUnsettledPayments } from '@/checkout/payments/unsettledPayment';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { APP_VERSION } from '@/platform/constants';
import { deviceProfiler } from '@/platform/services/deviceProfiler';
import { signInService } from '@/platform/services/signIn';
import { completePhoneNumberSignIn } from '@/screens/auth/signIn/phoneSignIn';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { setUserState } from '@/state/user/userSlice';
import type { connectServer } from '@/testing/connectServer';
import { openCart } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { signIn } from '@/testing/signIn';
import { becomeGuest, logOutUser } from './logOutUser';

type Server = Pick<ReturnType<typeof connectServer>, 'intercept' | 'variablesOf'>;

const place = { formattedAddress: 'Rua Augusta, 1500', lat: -23.5563, lng: -46.6582 };
const deliveryAddress = { ...place, id: 'home', deliveryInstructions: 'Key under the pot' };
const cart = { beans: [{}] };
const events = () => recordedCalls('analytics').map(({ operation, args }) => [operation, ...args]);

function startSignedIn() {
  const store = setupStore();
  localStorage.setItem('signIn.token', 'token');
  localStorage.setItem('clickToPayEmail', '"ana@example.com"');
  localStorage.setItem('cartVoucher', '"TOVU10"');
  store.dispatch(updateHubState({ deliveryAddress }));
  store.dispatch(setCart(cart));
  store.dispatch(setUserState({ profileStatus: 'PROFILE_COMPLETED', user: { user_id: 'ana' } }));
  clearRecordedCalls();
  return store;
}

beforeEach(() => {
  localStorage.clear();
});

test('signing out clears the user and keeps the cart and the place', async () => {
  const info = vi.spyOn(LOG, 'info');
  const store = startSignedIn();
  logOutUser();
  expect(info).toHaveBeenCalledWith('User logged out with the user_id: ana');
  const { user, session, hub, cart: cartState } = store.getState();
  expect(user).toMatchObject({ id: '', authStatus: 'NEW_USER' });
  expect(session.isLoggedIn).toBe(false);
  expect(hub.deliveryAddress).toMatchObject(place);
  expect(hub.deliveryAddress).not.toMatchObject({ id: 'home' });
  expect(JSON.stringify(hub.deliveryAddress)).not.toContain('Key');
  expect(cartState.productsMap).toEqual(cart);
  const guest = `guest-${session.sessionId}`;
  expect(recordedCalls('crashReports').at(-1)?.args).toEqual([guest]);
  expect(recordedCalls('remoteLogs').at(-1)?.args).toEqual([{ id: guest }]);
  expect(events()).toEqual([['trackLogout'], ['trackSignOut', { Status: 'Success' }]]);

  await Promise.resolve();
  expect(localStorage.getItem('signIn.token')).toBeNull();
  expect(localStorage.getItem('clickToPayEmail')).toBeNull();
  expect(localStorage.getItem('cartVoucher')).toBeNull();
});

test('a step that fails is reported as a failed sign-out', () => {
  startSignedIn();
  vi.spyOn(deviceProfiler, 'profileDevice').mockImplementation(() => {
    throw new Error('no profiler');
  });
  logOutUser();
  expect(events().at(-1)).toEqual(['trackSignOut', { Status: 'Fail' }]);
});

test('signing out empties the GraphQL cache and its stored copy, and seeds AppConfig again', async () => {
  const server = await openShop({ customer: 'Ana' });
  const client = await createGraphqlClient();
  const cacheAddresses = () =>
    client.query({ query: AddressesDocument, fetchPolicy: 'network-only' });
  await cacheAddresses();
  expect(client.readQuery({ query: AddressesDocument })).not.toBeNull();
  localStorage.setItem('graphqlCache', JSON.stringify(client.extract()));

  const delay = Promise.withResolvers<void>();
  server.intercept('Addresses', async (_operation, forward) => {
    const response = await forward();
    await delay.promise;
    return response;
  });
  const inFlight = cacheAddresses().catch(() => undefined);
  await vi.waitFor(() => expect(server.variablesOf('Addresses')).toHaveLength(2));

  logOutUser();
  await vi.waitFor(() => expect(localStorage.getItem('graphqlCache')).toBeNull());
  delay.resolve();
  await inFlight;
  expect(JSON.stringify(client.extract())).not.toContain('formattedAddress');
  expect(client.readQuery({ query: AppConfigDocument })?.app?.version).toBe(APP_VERSION);
});

/** Holds the first response to an operation, which the server has carried out. */
async function sendAndHold<Result>(server: Server, operation: string, send: () => Promise<Result>) {
  const gate = Promise.withResolvers<void>();
  const undo = server.intercept(operation, async (_operation, forward) => {
    undo();
    const response = await forward();
    await gate.promise;
    return response;
  });
  const outcome = send().catch((error: unknown) => error);
  await vi.waitFor(() => expect(server.variablesOf(operation)).toHaveLength(1));
  return { outcome, release: gate.resolve };
}

test.each([
  ['a sign-out', logOutUser],
  ['an undone sign-in', becomeGuest],
  ['a sign-in with another number', () => void completePhoneNumberSignIn('id', '123456')],
])(
  '%s ends a mutation as a lost response, and repeats a query as a guest',
  async (_case, leave) => {
    const server = await openShop({ customer: 'Ana' });
    const tokenRemoval = Promise.withResolvers<void>();
    vi.spyOn(signInService, 'signOut').mockReturnValue(tokenRemoval.promise);
    const save = await sendAndHold(server, 'UpdateUserBirthdate', () =>
      mutateUpdateUserBirthdate('1990-02-28'),
    );
    const lookUp = await sendAndHold(server, 'Addresses', fetchUserAddresses);
    const sentBefore = server.operations.length;

    leave();
    expect(isTransportFailure(await save.outcome)).toBe(true);
    await lookUp.outcome;
    const sentAfter = server.operations.slice(sentBefore);
    expect(sentAfter.map(({ name }) => name)).toContain('Addresses');
    expect(sentAfter.filter(({ headers }) => headers.has('authorization'))).toEqual([]);
    tokenRemoval.resolve();
  },
);

test('a payment that a sign-out has ended is asked about once its customer is back', async () => {
  const shop = await openCart({ customer: 'Ana' });
  const { store, world } = shop;
  await shop.createOrder();
  const status = CheckoutStatuses.PROCESSING_ORDER;
  const confirmed = confirmedPaymentOf(store.getState());
  const payment = await sendAndHold(shop, 'initiateTovuPayment', () =>
    store.dispatch(processOrder({ status, payment: confirmed })),
  );
  logOutUser();
  await payment.outcome;
  expect(selectCartTotalQuantity(store.getState())).toBe(4);

  await signIn(world, store, 'Ana');
  expect(await followUnsettledPayments()).toMatchObject({ progress: 'waiting' });
});

test("signing out does not request the customer's orders or balances again", async () => {
  const server = await openShop({ customer: 'Ana' });
  const client = await createGraphqlClient();
  const history = client.watchQuery({ query: OrderHistoriesDocument });
  const subscription = history.subscribe(() => {});
  await vi.waitFor(() => expect(history.getCurrentResult().data).toBeDefined());
  server.intercept('getCustomerData', () => new Promise(() => {}));
  const balances = client.query({ query: GetCustomerDataDocument });
  await vi.waitFor(() => expect(server.variablesOf('getCustomerData')).toHaveLength(1));

  logOutUser();
  await expect(balances).rejects.toThrow('Nobody is signed in');
  await vi.waitFor(() => expect(history.getCurrentResult().error).toBeDefined());
  subscription.unsubscribe();
  expect(server.variablesOf('OrderHistories')).toHaveLength(1);
  expect(server.variablesOf('getCustomerData')).toHaveLength(1);
});

const refusal = { message: 'Sign in', extensions: { code: 'UNAUTHENTICATED' } };
const refused = { errors: [refusal] };
const refusedInPart = { errors: [{ ...refusal, path: ['getUserAddresses', 'addresses'] }] };
test.each([
  ['a renewed token is refused too', () => Promise.resolve('new'), refused, 200, false],
  ['that comes with the status 401', () => Promise.resolve('new'), {}, 401, false],
  [
    'the account was blocked',
    () => Promise.reject({ code: 'auth/user-disabled' }),
    refused,
    200,
    false,
  ],
  [
    'there is no network for a new one',
    () => Promise.reject({ code: 'auth/unknown' }),
    refused,
    200,
    true,
  ],
  ['only the old token is refused', () => Promise.resolve('valid'), refused, 200, true],
  [
    'only a part of the response is refused',
    () => Promise.resolve('new'),
    refusedInPart,
    200,
    true,
  ],
])('a refused token, when %s', async (_case, renew, body, status, staysSignedIn) => {
  const { store, intercept, variablesOf } = await openShop({ customer: 'Ana' });
  const getIdToken = vi.spyOn(signInService, 'getIdToken');
  getIdToken.mockImplementation(async (isForced) => (isForced ? renew() : 'old'));
  intercept('Addresses', async ({ headers }, forward) =>
    headers.get('authorization') === 'valid'
      ? Response.json({ data: { getUserAddresses: { addresses: [] } } })
      : headers.has('authorization')
        ? Response.json(body, { status })
        : forward(),
  );
  await fetchUserAddresses().catch(() => undefined);
  expect(selectIsLoggedIn(store.getState())).toBe(staysSignedIn);
  expect(variablesOf('Addresses').length).toBeLessThanOrEqual(3);
  getIdToken.mockRestore();
});

test('a payment whose token was refused first is not reported as failed when its response is lost', async () => {
  const { intercept, variablesOf } = await openShop({ customer: 'Ana' });
  intercept('initiateTovuPayment', () => {
    if (variablesOf('initiateTovuPayment').length > 1) throw new TypeError('Failed to fetch');
    return Response.json(refused);
  });
  const outcome = await mutateInitiateTovuPayment('order', 1).catch((error: unknown) => error);
  expect(isTransportFailure(outcome)).toBe(true);
  expect(variablesOf('initiateTovuPayment')).toHaveLength(2);
});

test('two requests refused at once end the session once, and never that of the next customer', async () => {
  const { store, world, intercept } = await openShop({ customer: 'Ana' });
  const renewals: (() => void)[] = [];
  const getIdToken = vi.spyOn(signInService, 'getIdToken');
  getIdToken.mockImplementation((isForced) =>
    isForced
      ? new Promise((resolve) => renewals.push(() => resolve('new')))
      : Promise.resolve('old'),
  );
  intercept('Addresses', () => Response.json(refused));
  intercept('UpdateUserBirthdate', () => Response.json(refused));
  const outcomes = Promise.allSettled([
    fetchUserAddresses(),
    mutateUpdateUserBirthdate('1990-02-28'),
    mutateUpdateUserBirthdate('1990-02-28'),
  ]);
  await vi.waitFor(() => expect(renewals).toHaveLength(3));
  clearRecordedCalls();
  renewals[1]?.();
  await vi.waitFor(() => expect(selectIsLoggedIn(store.getState())).toBe(false));
  getIdToken.mockRestore();
  await signIn(world, store, 'Clara');
  for (const renew of renewals) renew();
  await outcomes;
  expect(selectIsLoggedIn(store.getState())).toBe(true);
  expect(events().filter(([name]) => name === 'trackLogout')).toHaveLength(1);
});
