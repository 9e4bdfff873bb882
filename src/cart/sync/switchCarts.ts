import type { Cart, CartItemLocation } from '../cartRecords';

export interface Carts {
  /** The cart of the current assortment. */
  open: Cart;
  /** The cart of the other assortment. */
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
  mapUnits(cart, (units) => units.filter(({ carriedOver }) => carriedOver));

/** Marks the carried units in a response, as the server does not return the marks. */
export const markCarriedUnits = (response: Cart, sent: Cart): Cart =>
  Object.fromEntries(
    Object.entries(response).map(([sku, units]) => [
      sku,
      units.map((unit, index) => {
        const carriedOver = sent[sku]?.[index]?.carriedOver;
        return carriedOver ? { ...unit, carriedOver } : unit;
      }),
    ]),
  );

const withMark = (cart: Cart, carriedOver?: CartItemLocation['carriedOver']): Cart =>
  mapUnits(cart, (units) => units.map((unit) => ({ ...unit, carriedOver })));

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

export const hasCarriedUnits = (cart: Cart): boolean => !isEmpty(carriedUnits(cart));

const haveBroughtVoucher = (cart: Cart): boolean =>
  Object.values(cart).some((units) =>
    units.some(({ carriedOver }) => carriedOver === 'withVoucher'),
  );

/**
 * The two carts after a change of assortment. The waiting cart opens. If it is empty, the units of the open
 * cart are carried over to it, and return when the customer changes back. If the app itself changes back,
 * units that were added to carried ones come along, too. Every unit is in one cart only, or it could be
 * ordered twice.
 */
export function switchCarts({ open, waiting }: Carts, isByCustomer: boolean): Carts {
  const carried = carriedUnits(open);
  const own = mapUnits(open, (units) => units.filter(({ carriedOver }) => !carriedOver));
  const next = returnCarriedUnits(waiting, carried);
  const comesAlong = isEmpty(next) || !(isByCustomer || isEmpty(carried));
  // The voucher returns with the units that have brought it, and is not that of what was added to them.
  const mark = haveBroughtVoucher(carried) ? 'withoutVoucher' : 'withVoucher';
  return comesAlong
    ? { open: withUnits(next, withMark(own, mark)), waiting: {} }
    : { open: next, waiting: own };
}

/** The voucher moves with its units, or stays with them. */
export const isVoucherLeft = (before: Carts, after: Carts): boolean =>
  !isEmpty(after.waiting) && !haveBroughtVoucher(before.open);
