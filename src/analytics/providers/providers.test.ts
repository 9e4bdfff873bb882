/*
 * Checks which calls reach Mixpanel, Braze, Firebase and the attribution SDK after store actions,
 * mounted hooks and direct AnalyticsService calls. The platform services leave their calls in a
 * shared recorder, which the helpers narrow down to one service or to events. Analytics starts
 * once, on fake timers, while each test gets a new store and an emptied recorder. Tests whose own
 * preparation makes calls empty the recorder again right before the action they check.
 */
import { act } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { useCustomerIdentity } from '@/app/refresh/useCustomerIdentity';
import { addToCartAction } from '@/cart/cartActions';
import { getProducts } from '@/catalog/inventory';
import { selectProductStaticFields } from '@/catalog/productsSelectors';
import { useCreateOrder } from '@/checkout/creation/useCreateOrder';
import { completedOrderOf } from '@/checkout/listeners/checkoutEventAttributes';
import { checkoutOrderPlacedSuccessfully } from '@/checkout/state/checkoutActions';
import { selectCheckoutOrderId } from '@/checkout/state/checkoutSelectors';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { logOutUser } from '@/session/logOutUser';
import { updateHubState } from '@/state/hub/hubSlice';
import { setFeatureFlags } from '@/state/session/sessionSlice';
import { setUserState } from '@/state/user/userSlice';
import { connectServer } from '@/testing/connectServer';
import { type AppStore, createStore } from '@/testing/createStore';
import { openShop } from '@/testing/openShop';
import { fillCart } from '@/testing/pricingShop';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { AnalyticsService } from '../AnalyticsService';
import { firebaseEvents } from './firebase/firebaseEvents';
import { startAnalytics } from './startAnalytics';

/**
 * Methods that count as sending an event. Other recorded calls, such as registerSuperProperties or
 * setUserId, are filtered out.
 */
const EVENT_OPERATIONS = new Set(['track', 'logCustomEvent', 'logEvent']);

/** The attributes of each event that reached an SDK, under "SDK: event", in the order sent. */
function sentEvents() {
  const events = recordedCalls().filter(({ operation }) => EVENT_OPERATIONS.has(operation));
  const byName = Object.fromEntries(
    events.map(({ service, args }) => [`${service}: ${String(args[0])}`, args[1]]),
  );
  // Object.fromEntries keeps one entry for a repeated key, so three events under two keys would
  // otherwise hide a duplicate.
  expect(Object.keys(byName), 'no event is sent twice').toHaveLength(events.length);
  return byName;
}

/** Checks that exactly these events were sent, in this order, with at least these attributes. */
function expectEvents(expected: Record<string, object>) {
  // The key lists are compared separately because toMatchObject ignores both order and surplus
  // events.
  expect(Object.keys(sentEvents())).toEqual(Object.keys(expected));
  expect(sentEvents()).toMatchObject(expected);
}

/**
 * Flattens a call to its operation followed by its arguments, as in ['setUserId', 'ana'].
 */
const callsTo = (service: string) =>
  recordedCalls(service).map(({ operation, args }) => [operation, ...args]);

/**
 * Two categories show the difference in form: Mixpanel and Braze get a list, attribution gets
 * 'Dairy,Chilled'.
 */
const dairy = {
  categories: [
    { id: '1', title: 'Dairy' },
    { id: '2', title: 'Chilled' },
  ],
};
let store: AppStore;

beforeAll(() => {
  // Must come before startAnalytics, so that the flush interval is created on the fake clock and
  // tests can advance it.
  vi.useFakeTimers();
  startAnalytics();
});
afterAll(() => {
  vi.useRealTimers();
});
beforeEach(() => {
  connectServer();
  // Latitude 0 is a real coordinate that is falsy in JavaScript; Firebase is expected to get '0',
  // not empty text.
  const deliveryAddress = { city: 'Macapá', country: 'Brasil', lat: 0, lng: -51.1 };
  store = createStore({ hub: { hubId: 'hub', hubCurrencyCode: 'BRL', deliveryAddress } });
  fillShelves(store.dispatch, [
    product('milk', { name: 'Leite', amount: 5, quantity: 7 }),
    product('egg'),
  ]);
  // Calls made while the store and shelves are set up must not count in a test.
  clearRecordedCalls();
});

test('an addition to the cart reaches each provider in its own form', () => {
  // With an egg already in the cart, Braze's totals differ from the added unit: 2 units and a
  // subtotal of 15, of which the milk is 5.
  fillCart(store, [{ sku: 'egg', units: 1 }]);
  const location = { ...dairy, topSortRank: 3, auctionId: 'auction' };
  store.dispatch(addToCartAction({ sku: 'milk', location, meta: { searchQueryId: 'query' } }));

  const unit = {
    'SKU ID': ['milk'],
    'SKU Price': [5],
    'In Stock': [true],
    Currency: 'BRL',
    'Category Name': ['Dairy', 'Chilled'],
    'Topsort Sorting': [true],
    'Topsort Auction ID': ['auction'],
  };
  expectEvents({
    'mixpanel: Add to Cart': { ...unit, 'Bundle ID': [''], 'Search Query Id': 'query' },
    'braze: Add to Cart': {
      ...unit,
      'Count of # of units in Cart': 2,
      'Sum of subtotal in Cart': 15,
      'Assortment Type': 'CORE',
      'Logged In': 'Logged Out',
      'User Latitude': null,
    },
    'firebaseAnalytics: add_to_cart': {
      item_id: 'milk',
      item_name: 'Leite',
      value: 5,
      currency: 'BRL',
      user_id: '',
      user_latitude: '0',
    },
    'attribution: af_add_to_cart': {
      af_content_id: ['milk'],
      af_quantity: [7],
      'Category Name': 'Dairy,Chilled',
      fb_content: [{ id: 'milk', quantity: 1 }],
    },
  });
  // The first call has to be the super properties, since they must be in place when the event is
  // tracked.
  expect(callsTo('mixpanel')[0]).toEqual([
    'registerSuperProperties',
    { 'Delivery Type': 'INSTANT', 'Current Screen': 'Other', 'Previous Screen': '' },
  ]);
});

test('a sign-in is reported, and identifies the customer to each provider', async () => {
  // Starts without a customer, so that the later dispatch is what signs one in.
  store.dispatch(setUserState(undefined));
  await renderHookWithApp(() => useCustomerIdentity('hub'), { store });
  // Lets the delayed Braze attributes of the first mount go out before the recorder is emptied.
  await act(() => vi.advanceTimersByTimeAsync(4000));
  clearRecordedCalls();

  const user = { user_id: 'ana', email: 'ana@example.com', loginType: 'phone' };
  act(() => void store.dispatch(setUserState({ profileStatus: 'PROFILE_COMPLETED', user })));
  expectEvents({
    'mixpanel: Login Successful': { 'Login Type': 'Mobile' },
    'firebaseAnalytics: login': { method: 'Mobile', user_id: 'ana' },
    'attribution: af_login': { 'Login Type': 'Mobile' },
  });
  // Skips the first two calls, registerSuperProperties and track, which belong to the login event.
  expect(callsTo('mixpanel').slice(2)).toEqual([
    ['identify', 'ana'],
    ['setProfileProperty', 'User ID', 'ana'],
    ['setProfileProperty', 'Email', 'ana@example.com'],
  ]);
  expect(callsTo('firebaseAnalytics').slice(1)).toEqual([
    ['setUserId', 'ana'],
    ['setUserProperty', 'User ID', 'ana'],
  ]);
  expect(callsTo('attribution').slice(1)).toEqual([['setCustomerUserId', 'ana']]);

  // Stops one millisecond short of the delay: Braze has the user and a flush by now, and the shop
  // attributes follow at 4000 ms.
  await act(() => vi.advanceTimersByTimeAsync(3999));
  expect(callsTo('braze')).toEqual([['changeUser', 'ana'], ['requestImmediateDataFlush']]);
  await act(() => vi.advanceTimersByTimeAsync(1));
  // Drops the two calls checked above and each operation name, leaving pairs of attribute and
  // value. Parts that the address lacks are sent as null.
  expect(
    callsTo('braze')
      .slice(2)
      .map(([, ...attribute]) => attribute),
  ).toEqual([
    ['defaultShopCountry', 'Brasil'],
    ['defaultShopCountryCode', null],
    ['defaultShopCity', 'Macapá'],
    ['defaultShopHub', 'hub'],
    ['defaultShopZip', null],
  ]);
});

test('a sign-out leaves the e-mail address in the Mixpanel profile', async () => {
  const user = { user_id: 'ana', email: 'ana@example.com' };
  store.dispatch(setUserState({ profileStatus: 'PROFILE_COMPLETED', user }));
  await renderHookWithApp(() => useCustomerIdentity('hub'), { store });
  // The sign-in has written the e-mail address by now; only calls after the sign-out matter.
  clearRecordedCalls();
  act(() => logOutUser());
  act(() => void store.dispatch(updateHubState({ deliveryAddress: { country: 'Brasil' } })));
  expect(callsTo('mixpanel').filter(([operation]) => operation === 'setProfileProperty')).toEqual(
    [],
  );
});

test('an order reaches each provider, with its own rule for keys that clash', () => {
  const lines = [
    { sku: 'milk', quantity: 2 },
    { sku: 'egg', quantity: 1 },
  ];
  const order = {
    orderId: 'order',
    'User ID': 'buyer',
    Currency: 'MXN',
    'Cart Total Value': 20,
    'Number of SKUs': 3,
    'Quantity of SKUs': lines,
  };
  // One location for each entry of the sku list, matched by position. An empty one is reported
  // with the source screen 'Other'.
  const locations = [{ ...dairy, sourceScreen: 'HomeScreen' }, {}, {}];
  AnalyticsService.trackOrderCompletedFirstTime(false, { orderId: 'order' });
  AnalyticsService.trackOrderCompleted(order, ['milk', 'milk', 'egg'], locations, false);

  const units = {
    'SKU ID': ['milk', 'milk', 'egg'],
    'Source Screen': ['HomeScreen', 'Other', 'Other'],
    Currency: 'BRL',
  };
  // The order and the app state disagree on two keys. For 'User ID', Mixpanel and Firebase keep
  // the order's 'buyer', while Braze takes the signed-out customer's. For the currency, Mixpanel
  // and Braze use the hub's BRL, and attribution uses the order's MXN.
  expectEvents({
    'attribution: Successful Order Screen Viewed First Time': { order_id: 'order' },
    'mixpanel: Successful Order Screen Viewed': { ...units, 'User ID': 'buyer' },
    'braze: Successful Order Screen Viewed': { ...units, 'User ID': '' },
    'firebaseAnalytics: successful_order_screen_viewed': {
      orderid: 'order',
      user_id: 'buyer',
      sub_category_name: [],
      cart_total_value: 20,
    },
    'attribution: af_purchase': {
      af_content_id: ['milk', 'egg'],
      af_quantity: 3,
      af_revenue: 20,
      af_currency: 'MXN',
      af_order_id: 'order',
    },
  });
  // toMatchObject tolerates surplus keys, so the absence of this one needs its own check.
  expect(sentEvents()['braze: Successful Order Screen Viewed']).not.toHaveProperty('Bundle ID');
});

test("the checkout's order is reported, but not to AppsFlyer while the hub disables purchases", async () => {
  // The parentheses are required: a statement that begins with a brace would be parsed as a block.
  ({ store } = await openShop({ customer: 'Ana' }));
  store.dispatch(setFeatureFlags({ NATIVE_CHECKOUT_2_11: { isEnabled: true } }));
  // Needs a product with more than 2 in stock, because two units of it go into the cart.
  const [sku = ''] = getProducts(Object.keys(selectProductStaticFields(store.getState())))
    .filter(({ quantity }) => Number(quantity) > 2)
    .map((entry) => entry.sku);
  fillCart(store, [{ sku, units: 2 }]);
  const callbacks = { onDone: () => {}, onError: () => {} };
  const { result } = await renderHookWithApp(() => useCreateOrder(callbacks), { store });
  await act(() => vi.advanceTimersByTimeAsync(1000));
  act(() => result.current.createOrder([{ sku, quantity: 2 }], true));
  await act(() => vi.advanceTimersByTimeAsync(1000));
  // Creating the order is preparation here; only the report of the placed order is checked.
  clearRecordedCalls();

  act(
    () => void store.dispatch(checkoutOrderPlacedSuccessfully(completedOrderOf(store.getState()))),
  );
  const orderId = selectCheckoutOrderId(store.getState());
  // Without this, a missing id would match on both sides of the comparison below.
  expect(orderId).toBeTruthy();
  const order = { orderId, 'SKU ID': [sku, sku], 'Number of SKUs': 2, 'Payment Status': 'Paid' };
  // No attribution entry is listed, and expectEvents compares the complete list of events, so a
  // purchase sent to AppsFlyer would fail here.
  expectEvents({
    'mixpanel: Successful Order Screen Viewed': order,
    'braze: Successful Order Screen Viewed': { ...order, 'Logged In': 'Logged In' },
    'firebaseAnalytics: successful_order_screen_viewed': { orderid: orderId, number_of_skus: 2 },
  });
});

test('a confirmed address reaches Mixpanel and Braze without its street', () => {
  AnalyticsService.trackLocationConfirmed({ Status: 'Success', Street: 'Augusta', City: 'Rio' });
  expectEvents({
    'mixpanel: Confirm Location': { Status: 'Success' },
    'braze: Confirm Location': { Status: 'Success' },
    'firebaseAnalytics: user_set_address': { street: 'Augusta' },
    'attribution: Confirm Location': { af_city: 'Rio' },
  });
  // Searches every recorded argument, since the partial match above would let an extra street
  // attribute through.
  expect(JSON.stringify([callsTo('mixpanel'), callsTo('braze')])).not.toContain('Augusta');
});

test('Mixpanel aliases only an installation id that is known, and flushes every minute', async () => {
  AnalyticsService.setInstallationId('');
  AnalyticsService.setInstallationId('installation');
  // Any window of 60,000 ms holds exactly one tick of the interval, wherever earlier tests left
  // the clock. The async variant also lets the pending distinct id resolve.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(callsTo('mixpanel')).toEqual([['alias', 'installation', 'browser'], ['flush']]);
});

test("Firebase's SDK accepts every event name", () => {
  const names = Object.values(firebaseEvents).map(([name]) => name);
  // One letter plus up to 39 further characters keeps names within Firebase's limit of 40.
  expect(names.filter((name) => !/^[a-z][a-z\d_]{0,39}$/.test(name))).toEqual([]);
});
