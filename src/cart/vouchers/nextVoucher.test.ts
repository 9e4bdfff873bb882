import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { setCheckoutState } from '@/checkout/state/checkoutActions';
import type { OrderFields } from '@/checkout/state/checkoutRecords';
import { selectCheckoutErrorNotification } from '@/checkout/state/checkoutSelectors';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { updateCurrentAssortment } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { endSession, updateFeatureFlags } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { createStore } from '@/testing/createStore';
import { openCart } from '@/testing/openCheckout';
import { moveTo } from '@/testing/openShop';
import { signIn } from '@/testing/signIn';
import { setVoucherOnCart } from '../cartActions';
import { selectCart, selectCartLoading, selectProductsBeforeAutoUpdate } from '../cartSelectors';
import { addToCart } from '../cartSlice';
import { switchCartToNewAssortmentCartListenerPromise } from '../sync/cartSwap';
import { storeCart } from '../sync/storedCart';
import { selectCartVoucher } from './cartVoucherSelectors';
import { type VoucherEvent, nextVoucher, updateVoucher } from './nextVoucher';

type Shop = Awaited<ReturnType<typeof openCart>>;
type Vouchers = ReturnType<typeof nextVoucher>;

const ana = (voucher: string) => ({ voucher, customerId: 'ana' });
const bruno = (voucher: string) => ({ voucher, customerId: 'bruno' });

// Ana shops in core.
test.each<[what: string, before: Vouchers, event: VoucherEvent, after: Vouchers]>([
  ['the cart is emptied', { open: 'A', plus: ana('B') }, { type: 'lost' }, { plus: ana('B') }],
  ['Ana logs out', { open: 'A', core: bruno('B'), plus: ana('C') }, { type: 'forgotten' }, {}],
  ['its units are in plus', { open: 'A' }, { type: 'left', isPlus: true }, { plus: ana('A') }],
  ["Ana's session ends", { open: 'A' }, { type: 'left' }, { core: ana('A') }],
  ['its cart opens', { core: ana('A') }, { type: 'opened' }, { open: 'A' }],
  ["Bruno's cart opens", { core: bruno('A') }, { type: 'opened' }, { core: bruno('A') }],
  ['the cart has a newer one', { open: 'B', core: ana('A') }, { type: 'opened' }, { open: 'B' }],
  [
    'an order gets B',
    { open: 'A' },
    { type: 'changed', voucher: 'B', previous: 'a' },
    { open: 'B' },
  ],
  ['an order loses it', { open: 'A' }, { type: 'changed', previous: 'a' }, {}],
  ['an order loses an older one', { open: 'B' }, { type: 'changed', previous: 'A' }, { open: 'B' }],
  ['it is used', { open: 'a', plus: ana('B') }, { type: 'used', voucher: 'A' }, { plus: ana('B') }],
  [
    'it is used from plus',
    { open: 'B', plus: ana('a') },
    { type: 'used', voucher: 'A' },
    { open: 'B' },
  ],
  ['its order is unpaid', {}, { type: 'unpaid', voucher: 'A', isPlus: false }, { open: 'A' }],
  ['one from plus is', {}, { type: 'unpaid', voucher: 'A', isPlus: true }, { plus: ana('A') }],
])('what becomes of a voucher when %s', (_what, before, event, after) => {
  const { open: voucher, ...leftVouchers } = before;
  const { getState } = createStore({ cart: { voucher, leftVouchers }, user: { id: 'ana' } });
  expect({ ...before, ...nextVoucher(getState(), event) }).toEqual(after);
});

test.each([
  ['comes along with the units', {}, 'TOVU10'],
  ['waits while the other assortment has a cart of its own', { tea: [{}] }, undefined],
])('a voucher %s, and returns with them', async (_case, plusCart, meanwhile) => {
  const { store } = await openCart();
  await AppStorage.setCartEntries(plusCart, true);
  const voucher = () => selectCartVoucher(store.getState());
  const goTo = async (city: string) => {
    await act(() => moveTo(store, city));
    await switchCartToNewAssortmentCartListenerPromise;
  };
  await store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  const units = Object.keys(selectCart(store.getState()));

  await goTo('Only SuperTovu');
  expect(selectIsTovuPlusModeSelected(store.getState())).toBe(true);
  expect(voucher()).toBe(meanwhile);

  await goTo('São Paulo');
  expect(selectIsTovuPlusModeSelected(store.getState())).toBe(false);
  expect(Object.keys(selectCart(store.getState()))).toEqual(units);
  await expect.poll(voucher).toBe('TOVU10');
  // Or it would return once more after the customer has removed it.
  await expect.poll(() => AppStorage.getLeftVoucher(false)).toBeUndefined();
});

test('what the server no longer knows in the other store is named, and returns to its cart', async () => {
  const { store, world } = await openCart();
  storeCart({}, true);
  store.dispatch(updateFeatureFlags({ enableT1toCart: { isEnabled: true } }));
  const [core, plus] = ['hub-br-sao-paulo', 'hub-br-sao-paulo-plus'].map((hubId) => [
    ...(world.offers.get(hubId)?.keys() ?? []),
  ]);
  const sku = core?.find((known) => !plus?.includes(known)) ?? '';
  store.dispatch(addToCart({ sku, location: {} }));
  await store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  await act(() => moveTo(store, 'Only SuperTovu'));
  await expect.poll(() => store.getState().session.isCartAutoUpdated).toBe(1);
  expect(selectProductsBeforeAutoUpdate(store.getState())).toMatchObject([{ sku }]);
  expect(Object.keys(selectCart(store.getState()))).toHaveLength(2);
  expect(Object.keys(await AppStorage.getCartEntries(false))).toEqual([sku]);
});

test('a voucher returns with its units, and not with what was added since', async () => {
  const { dispatch, getState } = (await openCart()).store;
  await AppStorage.setCartEntries({}, true);
  const goTo = async (assortmentType: AssortmentType) => {
    act(() => void dispatch(updateCurrentAssortment({ assortmentType })));
    await switchCartToNewAssortmentCartListenerPromise;
  };
  await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  await goTo(AssortmentType.Plus);
  dispatch(addToCart({ sku: 'tea', location: {} }));
  await goTo(AssortmentType.Core);
  expect(selectCartVoucher(getState())).toBe('TOVU10');
  await goTo(AssortmentType.Plus);
  expect(Object.keys(selectCart(getState()))).toEqual(['tea']);
  await expect.poll(() => selectCartLoading(getState())).toBe(false);
  expect(selectCartVoucher(getState())).toBeUndefined();
});

const refusedOrder = {
  details: { id: 'order', messages: [{ key: 'INVALID_COUPON' }] } as OrderFields,
};

test.each<[string, (store: Shop['store']) => unknown]>([
  ['the customer has removed', ({ dispatch }) => dispatch(setVoucherOnCart({ voucher: null }))],
  ['an order did not get', ({ dispatch }) => dispatch(setCheckoutState({ order: refusedOrder }))],
])('a voucher that %s does not return with the units', async (_case, lose) => {
  const { store } = await openCart();
  storeCart({}, true);
  const goTo = async (city: string) => {
    await act(() => moveTo(store, city));
    await switchCartToNewAssortmentCartListenerPromise;
  };
  await store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  await goTo('Only SuperTovu');
  expect(selectCartVoucher(store.getState())).toBe('TOVU10');
  await lose(store);
  await goTo('São Paulo');
  await expect.poll(() => selectCartLoading(store.getState())).toBe(false);
  expect(selectCartVoucher(store.getState())).toBeUndefined();
});

test.each<[string, (shop: Shop) => unknown]>([
  [
    'a look at the other assortment',
    async ({ store }) => {
      for (const assortmentType of [AssortmentType.Plus, AssortmentType.Core]) {
        act(() => void store.dispatch(updateCurrentAssortment({ assortmentType })));
        await switchCartToNewAssortmentCartListenerPromise;
      }
    },
  ],
  [
    'the end of the session',
    async ({ store, world }) => {
      act(() => void store.dispatch(endSession()));
      await act(() => signIn(world, store, 'Ana'));
    },
  ],
])('a voucher that is being removed does not return after %s', async (_case, leave) => {
  const shop = await openCart();
  const { dispatch, getState } = shop.store;
  await AppStorage.setCartEntries({ tea: [{}] }, true);
  await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  void dispatch(setVoucherOnCart({ voucher: null }));
  await leave(shop);
  dispatch(updateVoucher({ type: 'opened' }));
  expect(selectCartVoucher(getState())).toBeUndefined();
});

test('a returning voucher does not replace the code that is being applied', async () => {
  const { dispatch, getState } = (await openCart()).store;
  const request = dispatch(setVoucherOnCart({ voucher: 'METADE' }));
  dispatch(updateVoucher({ type: 'unpaid', voucher: 'TOVU10', isPlus: false }));
  await request;
  expect(selectCartVoucher(getState())).toBe('METADE');
});

test.each([
  ['prices the cart', true],
  ['only takes orders', false],
])('one used up meanwhile is told of once by a shop that %s', async (_case, isEnabled) => {
  const { store, world, createOrder } = await openCart();
  const { dispatch, getState } = store;
  dispatch(updateFeatureFlags({ enableT1toCart: { isEnabled } }));
  await AppStorage.setCartEntries({ tea: [{}] }, true);
  await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
  const goTo = async (assortmentType: AssortmentType) => {
    act(() => void dispatch(updateCurrentAssortment({ assortmentType })));
    await switchCartToNewAssortmentCartListenerPromise;
  };
  await goTo(AssortmentType.Plus);
  const voucher = world.vouchers.get('TOVU10');
  if (voucher) voucher.usesLeft = 0;
  await goTo(AssortmentType.Core);
  await expect.poll(() => selectCartVoucher(getState())).toBe('TOVU10');
  await expect.poll(() => selectCartLoading(getState())).toBe(false);

  await createOrder();
  const notice = 'Your promo code is no longer applicable.';
  expect(selectCheckoutErrorNotification(getState())).toBe(notice);
  expect(selectCartVoucher(getState())).toBeUndefined();
  await createOrder();
  expect(selectCheckoutErrorNotification(getState())).toBeUndefined();
});
