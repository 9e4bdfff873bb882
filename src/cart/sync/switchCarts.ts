import type { Cart, CartItemLocation, SoldOutProducts } from '../cartRecords';

/** The units, and what goes with them. */
export interface WholeCart {
  units: Cart;
  voucher?: string;
  soldOutProducts: SoldOutProducts;
}

export interface Carts {
  /** The cart of the current assortment. */
  open: WholeCart;
  /** The other one's. */
  waiting: WholeCart;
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

/** Marks in a response, where the server has left the marks out, the units that were carried over. */
export const markCarriedUnits = (response: Cart, sent: Cart): Cart =>
  Object.fromEntries(
    Object.entries(response).map(([sku, units]) => [
      sku,
      units.map((unit, index) => {
        const isCarriedOver = sent[sku]?.[index]?.isCarriedOver;
        return isCarriedOver ? { ...unit, isCarriedOver } : unit;
      }),
    ]),
  );

const withMark = (cart: Cart, isCarriedOver?: true): Cart =>
  mapUnits(cart, (units) => units.map((unit) => ({ ...unit, isCarriedOver })));

const withUnits = (cart: Cart, added: Cart): Cart => ({
  ...cart,
  ...Object.fromEntries(
    Object.entries(added).map(([sku, units]) => [sku, [...(cart[sku] ?? []), ...units]]),
  ),
});

/** Gives a cart back the units that were carried over from it. */
export const returnCarriedUnits = (cart: Cart, carried: Cart): Cart =>
  withUnits(cart, withMark(carried));

const isEmpty = (cart: Cart) => Object.keys(cart).length === 0;

/**
 * The two carts after a change of assortment. The waiting one opens; when it is empty, the customer
 * goes on with the same units, which return to their own cart with its assortment. If the app has
 * changed it by itself, what the customer has added to such units comes along too. Every unit is in one
 * cart only, or it could be ordered twice.
 */
export function switchCarts({ open, waiting }: Carts, isByCustomer: boolean): Carts {
  const carried = carriedUnits(open.units);
  const own = mapUnits(open.units, (units) => units.filter(({ isCarriedOver }) => !isCarriedOver));
  const next = returnCarriedUnits(waiting.units, carried);
  const comesAlong = isEmpty(next) || !(isByCustomer || isEmpty(carried));
  if (!comesAlong) {
    return { open: { ...waiting, units: next }, waiting: { ...open, units: own } };
  }
  const { voucher } = open;
  return {
    open: {
      units: withUnits(next, withMark(own, true)),
      voucher,
      soldOutProducts: { ...waiting.soldOutProducts, ...open.soldOutProducts },
    },
    // The other hub may refuse the voucher, which is then there again when the units return.
    waiting: { units: {}, voucher, soldOutProducts: {} },
  };
}
