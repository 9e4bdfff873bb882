import type { Cart } from '../cartRecords';

/**
 * Resolves to the new cart during an assortment switch; null otherwise. Code that adjusts the cart
 * awaits it first.
 */
export let switchCartToNewAssortmentCartListenerPromise: Promise<Cart> | null = null;

/** During a swap, whether the cart that is still in the state is that of plus. */
let isOldCartPlus: boolean | undefined;

let settle: ((cart: Cart | Promise<Cart>) => void) | undefined;

/**
 * Returns false if the cart in the state is already the right one, because the customer has switched back
 * before the earlier swap has ended. Whoever awaits that swap gets the cart of this one.
 */
export function beginCartSwap(toPlus: boolean): boolean {
  const settleEarlier = settle;
  switchCartToNewAssortmentCartListenerPromise = new Promise((resolve) => {
    settle = resolve;
  });
  settleEarlier?.(switchCartToNewAssortmentCartListenerPromise);
  isOldCartPlus ??= !toPlus;
  return isOldCartPlus !== toPlus;
}

export function endCartSwap(cart: Cart): void {
  settle?.(cart);
  settle = undefined;
  isOldCartPlus = undefined;
  switchCartToNewAssortmentCartListenerPromise = null;
}
