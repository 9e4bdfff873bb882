import type { Cart } from '../cartRecords';

/**
 * While an assortment change swaps the carts, the cart that it will end with; null otherwise. Who
 * corrects the cart in that time waits for this one.
 */
export let switchCartToNewAssortmentCartListenerPromise: Promise<Cart> | null = null;

let settle: ((cart: Cart | Promise<Cart>) => void) | undefined;

/** Who waits for an earlier swap gets the cart of this one. */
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
