/*
 * Runs the cart reducer on lists of actions, without a store or a server, and checks the state
 * that comes out. The responses are written by hand, so each test decides in which order they
 * arrive and which requests stay unanswered. A response carries one unit of a sku named after its
 * request, so the skus in the result show whose response was applied.
 */
import { expect, test } from 'vitest';
import type { CartServiceResult, CartSliceState } from './cartRecords';
import {
  addToCart,
  bulkRemoveFromCart,
  cartRestore,
  cartSlice,
  voucherRequest,
  clearCart,
  convertZombieSecondarySkusToPrimaryOrRegularSkus,
  resetCart,
  setCart,
  setVoucher,
} from './cartSlice';

type Action = Parameters<typeof cartSlice.reducer>[1];

/**
 * Applies the actions in order to `from`, or to the initial state without it. Passing an earlier
 * result lets a test try two continuations of the same state.
 */
const reduce = (actions: Action[], from?: CartSliceState) =>
  actions.reduce<CartSliceState>(cartSlice.reducer, from ?? cartSlice.getInitialState());

/**
 * The type must start with the prefix that `cartRequest` is declared with, or no matcher of the
 * slice sees the action.
 */
const request = (stage: string, requestId: string, payload?: Partial<CartServiceResult>) => ({
  type: `cart/setCartServiceState/${stage}`,
  payload,
  meta: { requestId, arg: {} },
});
const start = (requestId: string) => request('pending', requestId);
/**
 * `pricedUnits` agrees with `productsMap`, or the reducer would drop `cartTotal` as outdated.
 * Version 99 must not reach the state, which keeps its own count.
 */
const respond = (requestId: string) =>
  request('fulfilled', requestId, {
    productsMap: { [requestId]: [{}] },
    pricedUnits: { [requestId]: { NON_BUNDLED: 1 } },
    cartTotal: 1,
    version: 99,
    errorsVisible: false,
  });

test('units that were added together can be retagged independently', () => {
  // The three units have the indices 0 to 2, so only index 1 is retagged. Index 7 and the unknown
  // sku are passed over.
  const { productsMap } = reduce([
    addToCart({ sku: 'milk', location: { bundleId: 'b', sourceScreen: 'Home' }, quantity: 3 }),
    convertZombieSecondarySkusToPrimaryOrRegularSkus({
      zombies: [
        { sku: 'milk', index: 1, newBundleId: '' },
        { sku: 'milk', index: 7, newBundleId: '' },
        { sku: 'gone', index: 0, newBundleId: '' },
      ],
    }),
  ]);
  expect(productsMap).toEqual({
    milk: ['b', '', 'b'].map((bundleId) => ({ bundleId, sourceScreen: 'Home' })),
  });
});

test('a bulk removal stops at the last unit and deletes the sku', () => {
  // Five are asked of three units of milk, so the last two rounds find nothing. Of the bread, the
  // unit tagged `b` goes and the untagged one stays.
  const { productsMap } = reduce([
    setCart({ milk: [{}, {}, {}], bread: [{}, { bundleId: 'b' }] }),
    bulkRemoveFromCart({
      bulkItems: { milk: { quantity: 5 }, bread: { quantity: 1 } },
      bundleId: 'b',
    }),
  ]);
  expect(productsMap).toEqual({ bread: [{}] });
});

test.each([
  ['the newest response empties the queue', [respond('b'), respond('a')], 'b', 0],
  ['a stale response is followed by the newest', [respond('a'), respond('b')], 'b', 0],
  ['a stale response alone changes nothing', [respond('a')], 'local', 1],
  [
    'after the newest request fails, the previous response applies',
    [request('rejected', 'b'), respond('a')],
    'a',
    0,
  ],
])('%s', (_case, outcomes, sku, queued) => {
  // Both requests start before the first outcome, hence version 2 in each case. While a and b are
  // queued, only b is the newest; once b has failed and left the queue, a takes its place.
  const state = reduce([setCart({ local: [{}] }), start('a'), start('b'), ...outcomes]);
  expect(Object.keys(state.productsMap)).toEqual([sku]);
  expect(state).toMatchObject({ version: 2, cartLoading: false });
  expect(state.cartQueue).toHaveLength(queued);
});

test('a queued voucher request keeps its voucher, including null', () => {
  const removal = {
    type: voucherRequest.pending.type,
    meta: { requestId: 'a', arg: { voucher: null } },
  };
  expect(reduce([removal, start('b')]).cartQueue).toMatchObject([
    { voucher: null, type: removal.type },
    { requestId: 'b' },
  ]);
});

test('emptying keeps the version, and after an order the last figures too', () => {
  // Request a is answered and b is still open. `clearCart` forgets b, while `resetCart` leaves it
  // in the queue.
  const state = reduce([start('a'), respond('a'), start('b')]);
  expect(reduce([clearCart()], state)).toEqual({ ...cartSlice.getInitialState(), version: 2 });
  expect(reduce([resetCart()], state)).toMatchObject({
    productsMap: {},
    cartTotal: 1,
    cartQueue: [{ requestId: 'b' }],
  });
});

test.each([
  ['B', { milk: [{}] }, 'B'],
  ['', { milk: [{}] }, undefined],
  ['B', {}, undefined],
])('the voucher "%s" for the cart %j has neither discount nor cap of the one before', (...args) => {
  const [voucher, productsMap, taken] = args;
  const figures = { cartDiscount: 5, maxDiscountCap: 0.3 };
  const state = { ...cartSlice.getInitialState(), productsMap, voucher: 'A', ...figures };
  const next = reduce([setVoucher({ voucher })], state);
  expect([next.voucher, next.cartDiscount, next.maxDiscountCap]).toEqual([
    taken,
    undefined,
    undefined,
  ]);
});

test('the stored cart is merged with units added during the restore', () => {
  const restored = {
    ...cartSlice.getInitialState(),
    productsMap: { milk: [{ auctionId: 'stored' }] },
  };
  const restore = (payload?: CartSliceState) => ({
    type: cartRestore.fulfilled.type,
    payload,
  });
  const added = reduce([
    addToCart({ sku: 'milk', location: {} }),
    addToCart({ sku: 'tea', location: {} }),
  ]);
  expect(reduce([restore(restored)], added).productsMap).toEqual({
    milk: [{ auctionId: 'stored' }, {}],
    tea: [{}],
  });
  // With nothing stored, the reducer hands back the very same object, so nothing counts as
  // changed.
  expect(reduce([restore(undefined)], added)).toBe(added);
});
