import { beforeEach, expect, test, vi } from 'vitest';
import type { LineItemInput } from '@/api/operations.generated';
import * as cartServices from '@/api/services/cart';
import { setupStore } from '@/app/store';
import { becomeGuest } from '@/session/logOutUser';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { wait } from '@/testing/wait';
import { addToCartAction, initializeCartSession, setVoucherOnCart } from '../cartActions';
import { removeSkuFromCart } from '../cartSlice';
import { selectCartTotalValue } from '../cartTotalSelectors';

/** How long the server takes for each request in turn, 100 ms unless told. */
let latencies: number[];
/**
 * While this is set, requests fail. It is read when a response is due, not when the request is
 * sent, so a test can still decide the fate of one in flight.
 */
let refusal: object | undefined;
/**
 * Filled when a request is sent, so it includes those that have no response yet.
 */
let requests: { skus: string; voucher?: string | null; version?: number }[];

/**
 * Gives null for a key that is absent, just as for a stored null.
 */
const stored = (key: string): unknown => JSON.parse(localStorage.getItem(key) ?? 'null');

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  latencies = [];
  refusal = undefined;
  requests = [];
  const respond = (lineItems: LineItemInput[], voucher?: string | null, version?: number) => {
    const skus = lineItems.map(({ sku }) => sku).join(' ');
    requests.push({ skus, voucher, version });
    return new Promise((resolve, reject) => {
      setTimeout(() => {
        // The `resolve` below has no effect after this, since a promise settles only once.
        if (refusal) reject(refusal as Error);
        // The subtotal is the number of skus sent, so `cartTotal` tells which cart was priced: 3
        // stands for milk, tea and jam.
        const cart = { lineItems, voucher, grossDiscountedSubtotal: lineItems.length };
        resolve({ data: { addCartState: { cart, messages: [] } } });
      }, latencies.shift() ?? 100);
    });
  };
  // Drops the hub and passes on the line items, the voucher and the version.
  vi.spyOn(cartServices, 'mutateAddCartState').mockImplementation(((_hub, ...sent) =>
    respond(...sent)) as typeof cartServices.mutateAddCartState);
});

/** A signed-in customer whose hub takes vouchers in the cart. */
function openApp({ isEnabled = true } = {}) {
  const app = setupStore();
  app.dispatch(updateHubState({ hubId: 'hub', inactiveHub: { hubId: 'plus-hub' } }));
  app.dispatch(setIsLoggedIn(true));
  app.dispatch(updateFeatureFlags({ enableT1toCart: { isEnabled } }));
  const add = (sku: string) => app.dispatch(addToCartAction({ sku, location: {} }));
  const cart = () => Object.keys(app.getState().cart.productsMap).join(' ');
  return { ...app, add, cart };
}

async function openAppWithVoucher(flag?: { isEnabled: boolean }) {
  const app = openApp(flag);
  app.add('milk');
  // This resolves only when the response arrives, which needs the clock to move; callers therefore
  // wrap it in `settled`.
  await app.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  return app;
}

/**
 * The run has already started when it is passed in. Awaiting it without moving the clock first
 * would never end, because its response hangs on a fake timer.
 */
const settled = async <Result>(run: Promise<Result>) => {
  await wait(1000);
  return run;
};

test('a burst of changes is sent once, after its end, with the voucher', async () => {
  const app = await settled(openAppWithVoucher());
  for (const sku of ['tea', 'jam', 'rice']) {
    app.add(sku);
    await wait(100);
  }
  // The last change was 100 ms ago, so this makes 499 ms, one short of the pause that ends a
  // burst. The changes before it were 100 ms apart and started the pause anew each time.
  await wait(399);
  expect(requests).toHaveLength(1);
  expect(app.getState().cart.cartLoading).toBe(true);
  await wait(1);
  expect(requests[1]).toEqual({ skus: 'milk tea jam rice', voucher: 'TOVU10', version: 2 });
  await wait(100);
  expect(app.getState().cart).toMatchObject({ cartLoading: false, cartTotal: 4 });
  expect([stored('cartVersion'), stored('cartVoucher')]).toEqual([2, 'TOVU10']);
});

test.each([
  ['no voucher applies', async () => openApp()],
  ['the hub takes none in the cart', () => openAppWithVoucher({ isEnabled: false })],
])('nothing is sent while %s', async (_case, open) => {
  const app = await settled(open());
  // Opening the app may itself have sent a voucher request, so only what comes after counts.
  const before = requests.length;
  app.add('tea');
  expect(app.getState().cart.cartLoading).toBe(false);
  await wait(1000);
  expect(requests).toHaveLength(before);
});

test('a cart that is emptied before it is sent sends nothing and loses its voucher', async () => {
  const app = await settled(openAppWithVoucher());
  app.add('tea');
  // Both removals fall within the 500 ms after tea was added, so by the time of sending the cart
  // is empty.
  app.dispatch(removeSkuFromCart({ sku: 'tea' }));
  app.dispatch(removeSkuFromCart({ sku: 'milk' }));
  await wait(1000);
  expect(requests).toHaveLength(1);
  expect(app.getState().cart).toMatchObject({ productsMap: {}, cartLoading: false });
  expect(app.getState().cart.voucher).toBeUndefined();
});

test.each([
  ['has completed', 300],
  ['is still in flight', 2000],
])('what is added during a voucher request that %s goes with the next', async (_case, latency) => {
  latencies = [latency];
  const app = openApp();
  app.add('milk');
  void app.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  // Tea is added at 200 ms, before either response, and sent at 700 ms. By then the response due
  // at 300 ms has been applied, while the one due at 2000 ms is still open and arrives as a stale
  // one.
  await wait(200);
  app.add('tea');
  await wait(200);
  // In the first case, the response to a request that knew only milk has arrived by now; it must
  // not remove the tea.
  expect(app.cart()).toBe('milk tea');
  await wait(5000);
  expect(requests.slice(1)).toEqual([{ skus: 'milk tea', voucher: 'TOVU10', version: 2 }]);
  expect(app.getState().cart).toMatchObject({ voucher: 'TOVU10', cartTotal: 2, cartQueue: [] });
});

test('the response to the later request wins, whichever arrives first', async () => {
  const app = await settled(openAppWithVoucher());
  // Set only now, because the voucher request would have used up the first entry. Tea is sent at
  // 500 ms and answered at 3500 ms, jam is sent at 1100 ms and answered at 1200 ms.
  latencies = [3000, 100];
  app.add('tea');
  await wait(600);
  app.add('jam');
  await wait(5000);
  expect(requests).toHaveLength(3);
  expect(app.getState().cart).toMatchObject({ cartTotal: 3, version: 3 });
});

test('a response that arrives after a move does not bring the prices of the hub before', async () => {
  const app = await settled(openAppWithVoucher());
  app.add('tea');
  // The request went out at 500 ms and its response is due at 600 ms, so the move falls between
  // the two.
  await wait(550);
  expect(requests).toHaveLength(2);
  app.dispatch(updateHubState({ hubId: 'other' }));
  await wait(1000);
  expect(app.cart()).toBe('milk tea');
  const { cart } = app.getState();
  expect(cart).toMatchObject({ voucher: 'TOVU10', cartLoading: false, cartQueue: [] });
  expect(cart.cartTotal).toBeUndefined();
});

test('a failed request leaves the cart as the customer has it, without an outdated price', async () => {
  const app = await settled(openAppWithVoucher());
  refusal = new Error('offline');
  app.add('tea');
  await wait(1000);
  expect(app.cart()).toBe('milk tea');
  // The earlier total of 1 was for milk alone and no longer fits a cart with tea.
  expect(app.getState().cart).toMatchObject({
    voucher: 'TOVU10',
    cartLoading: false,
    cartQueue: [],
    cartTotal: undefined,
  });
});

test('an outdated request that fails late keeps the newer figures', async () => {
  const app = await settled(openAppWithVoucher());
  latencies = [3000, 100];
  app.add('tea');
  await wait(600);
  app.add('jam');
  await wait(1000);
  const { cart } = app.getState();
  // The request for jam has been answered at 1200 ms. Only the one for tea is still open, and it
  // now fails at 3500 ms.
  refusal = new Error('timeout');
  await wait(3000);
  // The same object, not merely an equal one: a failure whose request has left the queue changes
  // nothing.
  expect(app.getState().cart).toBe(cart);
  expect(cart.cartTotal).toBe(3);
});

test.each([
  ['keeps the figures of an unchanged cart', [], 1],
  ['drops the figures of a cart that has changed', ['tea'], undefined],
])('a failed voucher request %s', async (_case, added, cartTotal) => {
  const app = await settled(openAppWithVoucher());
  refusal = new Error('offline');
  void app.dispatch(setVoucherOnCart({ voucher: 'OTHER' }));
  added.forEach((sku) => app.add(sku));
  // Long enough for the voucher request to fail after 100 ms, but too short for the added tea to
  // be sent.
  await wait(200);
  expect(app.getState().cart).toMatchObject({ voucher: 'TOVU10', cartTotal });
});

test('a late response does not price the changed cart after the newest request has failed', async () => {
  const app = await settled(openAppWithVoucher());
  latencies = [3000, 100];
  app.add('tea');
  await wait(600);
  app.add('jam');
  refusal = new Error('offline');
  await wait(1000);
  // The newest request has failed by now. The one for tea succeeds at 3500 ms, but its figures are
  // for two units while the cart holds three, so they are dropped.
  refusal = undefined;
  await wait(3000);
  expect(app.cart()).toBe('milk tea jam');
  expect(app.getState().cart.cartTotal).toBeUndefined();
});

test('a voucher stays gone after a sign-out, even with a request in flight', async () => {
  const app = await settled(openAppWithVoucher());
  latencies = [2000];
  app.add('tea');
  await wait(600);
  // Confirms that the request is under way before the sign-out; its response would come at 2500
  // ms.
  expect(requests).toHaveLength(2);
  becomeGuest();
  await wait(5000);
  expect(app.cart()).toBe('milk tea');
  expect(app.getState().cart.voucher).toBeUndefined();
  expect(stored('cartVoucher')).toBeNull();
});

test('a voucher that is removed before the response to its request stays gone', async () => {
  const app = openApp();
  app.add('milk');
  void app.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  void app.dispatch(setVoucherOnCart({ voucher: null }));
  await wait(1000);
  // Both requests are sent at once, without the pause for changes of the cart. The response to the
  // first is stale when it arrives.
  expect(requests.map(({ voucher }) => voucher)).toEqual(['TOVU10', null]);
  expect(app.getState().cart.voucher).toBeUndefined();
});

test('a voucher that is removed does not return when the app closes before the response', async () => {
  const app = await settled(openAppWithVoucher());
  expect(stored('cartVoucher')).not.toBeNull();
  void app.dispatch(setVoucherOnCart({ voucher: null }));
  // No time passes, so the response is still 100 ms away: the stored voucher has to go when its
  // removal starts, not when it succeeds.
  await wait(0);
  expect(stored('cartVoucher')).toBeNull();
});

test('an earlier response does not store a voucher that is being removed', async () => {
  const app = await settled(openAppWithVoucher());
  // Tea is sent at 500 ms and answered at 1500 ms, with the voucher. The removal starts at 600 ms
  // and is answered at 3600 ms. The check at 2100 ms lies between the two responses.
  latencies = [1000, 3000];
  app.add('tea');
  await wait(600);
  void app.dispatch(setVoucherOnCart({ voucher: null }));
  await wait(1500);
  expect(stored('cartVoucher')).toBeNull();
});

test('a voucher whose removal has failed is still there after a restart', async () => {
  const app = await settled(openAppWithVoucher());
  refusal = new Error('offline');
  void app.dispatch(setVoucherOnCart({ voucher: null }));
  await wait(1000);
  expect(app.getState().cart.voucher).toBe('TOVU10');
  // The start of the removal takes the voucher out of the storage, so its failure has to put it
  // back.
  expect(stored('cartVoucher')).toBe('TOVU10');
});

test('a change of assortment takes the voucher off and brings its cart at once', async () => {
  const app = await settled(openAppWithVoucher());
  // The cart of the other assortment is stored under its own key, and the change has to load it
  // from there.
  localStorage.setItem('plusCart', JSON.stringify({ soap: [{}] }));
  latencies = [3000];
  app.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
  await wait(100);
  // 0, not the previous cart's total: this test's catalogue is empty.
  expect(selectCartTotalValue(app.getState())).toBe(0);
  app.add('wine');
  await wait(10_000);
  expect(app.cart()).toBe('soap wine');
  // The request that takes the voucher off is the only one. It lasts 3000 ms, and the wine added
  // meanwhile survives its response but is not sent, since no voucher applies any more.
  expect(requests.slice(1)).toEqual([{ skus: 'soap', voucher: null, version: 2 }]);
  expect(app.getState().cart.voucher).toBeUndefined();
  // The former cart stays stored under its own key, without the soap or the wine.
  expect(Object.keys(stored('cart') as object)).toEqual(['milk']);
});

test('a restored cart with a voucher is priced again', async () => {
  localStorage.setItem('cart', JSON.stringify({ milk: [{}] }));
  localStorage.setItem('cartVoucher', JSON.stringify('TOVU10'));
  const app = openApp();
  await app.dispatch(initializeCartSession());
  // The restore counts as a change of the cart, so the request waits for the same 500 ms.
  await wait(499);
  expect(requests).toEqual([]);
  await wait(501);
  expect(requests).toEqual([{ skus: 'milk', voucher: 'TOVU10', version: 2 }]);
});
