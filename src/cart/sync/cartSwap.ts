import type { Cart } from '../cartRecords';

/**
 * Resolves to the new cart during an assortment switch; null otherwise. Code that adjusts the cart
 * awaits it first.
 */
export let switchCartToNewAssortmentCartListenerPromise: Promise<Cart> | null = null;

/** Whether the cart in the state is still that of plus, or of core, until the swap has ended. */
let isOldCartPlus: boolean | undefined;

let settle: ((cart: Cart | Promise<Cart>) => void) | undefined;

/**
 * Returns whether there is anything to swap: a switch can be reversed before its swap has ended. A swap
 * that is still pending resolves with this swap's cart.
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
