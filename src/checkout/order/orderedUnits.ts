import type { Cart, CartItemLocation } from '@/cart/cartRecords';
import { selectCart } from '@/cart/cartSelectors';
import { resetCart, setCart } from '@/cart/cartSlice';
import { readStoredCart, storeCart } from '@/cart/sync/storedCart';
import type { AppThunk } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { OrderedCart } from '../state/checkoutRecords';

const countIn = (cart: Cart, sku: string) => cart[sku]?.length ?? 0;

export const haveSameProduct = (one: Cart, other: Cart): boolean =>
  Object.keys(one).some((sku) => other[sku]);

export const withoutUnits = (cart: Cart, ordered: Cart): Cart =>
  Object.fromEntries(
    Object.entries(cart)
      .map(([sku, units]) => [sku, units.slice(countIn(ordered, sku))] as const)
      .filter(([, units]) => units.length > 0),
  );

const withUnits = (cart: Cart, ordered: Cart): Cart => ({
  ...cart,
  ...Object.fromEntries(
    Object.entries(ordered).map(([sku, units]) => [sku, [...units, ...(cart[sku] ?? [])]]),
  ),
});

const hasLostUnits = (before: Cart, after: Cart): boolean =>
  Object.keys(before).some((sku) => countIn(after, sku) < countIn(before, sku));

/**
 * Changes the cart that the order came from, which may be that of the other assortment. Resolves to
 * whether the cart has lost units.
 */
const changeOrderedCart =
  (change: typeof withoutUnits) =>
  ({ cart: ordered, isPlus }: OrderedCart): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isCurrent = isPlus === selectIsTovuPlusModeSelected(getState());
    const cart = isCurrent ? selectCart(getState()) : await readStoredCart(isPlus);
    const next = change(cart, ordered);
    if (isCurrent) dispatch(Object.keys(next).length > 0 ? setCart(next) : resetCart());
    storeCart(next, isPlus);
    return hasLostUnits(cart, next);
  };

const countCarried = (units: readonly CartItemLocation[] = []): number =>
  units.filter(({ carriedOver }) => carriedOver).length;

/** Removes only the ordered units that a change of assortment has moved into this cart, or back into it. */
function withoutMovedUnits(cart: Cart, ordered: Cart): Cart {
  const moved = Object.entries(ordered).map(([sku, units]) => [
    sku,
    units.slice(0, countCarried(units) + countCarried(cart[sku])),
  ]);
  return withoutUnits(cart, Object.fromEntries(moved));
}

/** For `withoutUnits`, which keeps the last units: carried ones may have returned to their own cart. */
const carriedLast = (cart: Cart): Cart =>
  Object.fromEntries(
    Object.entries(cart).map(([sku, units]) => [
      sku,
      [...units].sort((one, other) => countCarried([one]) - countCarried([other])),
    ]),
  );

/**
 * Removes the units of an order from whichever cart they are in now. Units that the customer has added since
 * stay, and so do the other assortment's own. Resolves to whether any ordered unit was still in a cart.
 */
export const removeOrderedUnits =
  (order: OrderedCart): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    let missing: Cart = {};
    const removeFromOwn = changeOrderedCart((cart, ordered) => {
      missing = withoutUnits(carriedLast(ordered), cart);
      return withoutUnits(cart, ordered);
    });
    const wasInOwn = await dispatch(removeFromOwn(order));
    if (Object.keys(missing).length === 0) return wasInOwn;
    const removeMoved = changeOrderedCart(withoutMovedUnits);
    return (await dispatch(removeMoved({ cart: missing, isPlus: !order.isPlus }))) || wasInOwn;
  };

/** Puts the units of an order that was never paid back into its cart. */
export const returnOrderedUnits = changeOrderedCart(withUnits);
