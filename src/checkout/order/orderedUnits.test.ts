import { expect, test, vi } from 'vitest';
import type { Cart } from '@/cart/cartRecords';
import { selectCart } from '@/cart/cartSelectors';
import { addToCart, setCart } from '@/cart/cartSlice';
import { switchCartToNewAssortmentCartListenerPromise } from '@/cart/sync/cartSwap';
import { updateCurrentAssortment } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { AppStorage } from '@/state/storage/storage';
import { createStore } from '@/testing/createStore';
import { removeOrderedUnits } from './orderedUnits';

const { Core, Plus } = AssortmentType;

/** Tea is only ever added after the order, and in plus. */
test.each<[string, orderedIn: AssortmentType, paidIn: AssortmentType]>([
  ['has taken the cart to plus', Core, Plus],
  ['has taken the cart to plus and back', Plus, Core],
  ['has come before the order', Plus, Plus],
])(
  'paid units are in neither cart when a change of assortment %s',
  async (_case, orderedIn, paidIn) => {
    localStorage.clear();
    const store = createStore({ hub: { hubId: 'core', inactiveHub: { hubId: 'plus' } } });
    const switchTo = async (assortmentType: AssortmentType) => {
      store.dispatch(updateCurrentAssortment({ assortmentType }));
      await switchCartToNewAssortmentCartListenerPromise;
    };
    store.dispatch(setCart({ milk: [{}, {}] }));
    if (orderedIn === Plus) await switchTo(Plus);
    const cart = selectCart(store.getState());
    if (orderedIn === Core) await switchTo(Plus);
    store.dispatch(addToCart({ sku: 'tea', location: {} }));
    if (paidIn === Core) await switchTo(Core);

    await store.dispatch(removeOrderedUnits({ cart, isPlus: orderedIn === Plus }));
    await vi.waitFor(async () => {
      expect(await AppStorage.getCartEntries(true)).toEqual({ tea: [{}] });
      expect(await AppStorage.getCartEntries(false)).toEqual({});
    });
  },
);

test('paid units are in neither cart when only some of them have returned to SuperTovu', async () => {
  localStorage.clear();
  const store = createStore({ hub: { hubId: 'core', inactiveHub: { hubId: 'plus' } } });
  const ordered: Cart = { milk: [{ carriedOver: 'withVoucher' }, {}] };
  store.dispatch(setCart(ordered));
  store.dispatch(updateCurrentAssortment({ assortmentType: Plus }));
  await switchCartToNewAssortmentCartListenerPromise;
  store.dispatch(addToCart({ sku: 'milk', location: { sourceScreen: 'Home' } }));

  await store.dispatch(removeOrderedUnits({ cart: ordered, isPlus: false }));
  expect(selectCart(store.getState())).toEqual({ milk: [{ sourceScreen: 'Home' }] });
  expect(await AppStorage.getCartEntries(false)).toEqual({});
});
