import type { Cart } from '../cartRecords';

/**
 * Resolves to the new cart during an assortment switch; null otherwise. Code that adjusts the cart
 * awaits it first.
 */
export let switchCartToNewAssortmentCartListenerPromise: Promise<Cart> | null = null;

let settle: ((cart: Cart | Promise<Cart>) => void) | undefined;

/** A swap that is still pending resolves with this swap's cart. */
export function beginCartSwap(): void {
  const settleEarlier = settle;
  switchCartToNewAssortmentCartListenerPromise = new Promise((resolve) => {
    settle = resolve;
  });
  settleEarlier?.(switchCartToNewAssortmentCartListenerPromise);
}

export function endCartSwap(cart: Cart): void {
  settle?.(cart);
  settle = undefined;
  switchCartToNewAssortmentCartListenerPromise = null;
}
