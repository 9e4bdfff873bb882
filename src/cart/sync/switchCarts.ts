import type { Cart, CartItemLocation } from '../cartRecords';

export interface Carts {
  /** The cart of the current assortment. */
  open: Cart;
  /** The other one's. */
  waiting: Cart;
}

const mapUnits = (cart: Cart, change: (units: CartItemLocation[]) => CartItemLocation[]): Cart =>
  Object.fromEntries(
    Object.entries(cart)
      .map(([sku, units]) => [sku, change(units)] as const)
      .filter(([, units]) => units.length > 0),
  );

/** The units that came from the other assortment's cart. */
export const carriedUnits = (cart: Cart): Cart =>
  mapUnits(cart, (units) => units.filter(({ isCarriedOver }) => isCarriedOver));

/** Gives a cart back the units that were carried over from it. */
export const returnCarriedUnits = (cart: Cart, carried: Cart): Cart => ({
  ...cart,
  ...Object.fromEntries(
    Object.entries(carried).map(([sku, units]) => [
      sku,
      [...(cart[sku] ?? []), ...units.map((unit) => ({ ...unit, isCarriedOver: undefined }))],
    ]),
  ),
});

/**
 * The two carts after a change of assortment. The waiting one opens; when it is empty, the customer
 * goes on with the same units, which return to their own cart with its assortment. Every unit is in
 * one cart only, or it could be ordered twice.
 */
export function switchCarts({ open, waiting }: Carts): Carts {
  const next = returnCarriedUnits(waiting, carriedUnits(open));
  if (Object.keys(next).length > 0) {
    const own = mapUnits(open, (units) => units.filter(({ isCarriedOver }) => !isCarriedOver));
    return { open: next, waiting: own };
  }
  const carried = mapUnits(open, (units) =>
    units.map((unit) => ({ ...unit, isCarriedOver: true })),
  );
  return { open: carried, waiting: {} };
}
