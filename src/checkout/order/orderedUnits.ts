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
  units.filter(({ isCarriedOver }) => isCarriedOver).length;

/** Takes out only those of the units that a change of assortment has brought, or returned, here. */
function withoutMovedUnits(cart: Cart, ordered: Cart): Cart {
  const moved = Object.entries(ordered).map(([sku, units]) => [
    sku,
    units.slice(0, countCarried(units) + countCarried(cart[sku])),
  ]);
  return withoutUnits(cart, Object.fromEntries(moved));
}

/** Units that were carried over return to their cart, while the others stay in the order's. */
const carriedLast = (cart: Cart): Cart =>
  Object.fromEntries(
    Object.entries(cart).map(([sku, units]) => [
      sku,
      [...units].sort((one, other) => countCarried([one]) - countCarried([other])),
    ]),
  );

/**
 * Units that the customer has added since, and the other assortment's own, stay. Resolves to whether any
 * were still there.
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

/** For an order that has come to nothing. */
export const returnOrderedUnits = changeOrderedCart(withUnits);
