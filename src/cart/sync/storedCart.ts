import { AppState } from 'react-native';
import { AppStorage } from '@/state/storage/storage';
import type { Cart } from '../cartRecords';

const WRITE_DELAY = 1000;

/** Writes that wait for the customer's next pause; each assortment has a cart, and a wait, of its own. */
const waiting = new Map<boolean, { cart: Cart; timer: ReturnType<typeof setTimeout> }>();

function stopWaiting(isPlus: boolean): void {
  clearTimeout(waiting.get(isPlus)?.timer);
  waiting.delete(isPlus);
}

export function storeCart(cart: Cart, isPlus: boolean): void {
  stopWaiting(isPlus);
  void AppStorage.setCartEntries(cart, isPlus);
}

export function storeCartSoon(cart: Cart, isPlus: boolean): void {
  stopWaiting(isPlus);
  waiting.set(isPlus, { cart, timer: setTimeout(storeCart, WRITE_DELAY, cart, isPlus) });
}

// An app that nobody looks at may end without notice, and so may a page that is being left.
AppState.addEventListener('change', (state) => {
  if (state === 'active') return;
  for (const [isPlus, { cart }] of waiting) storeCart(cart, isPlus);
});

/** The cart of an assortment as the customer left it. */
export const readStoredCart = async (isPlus: boolean): Promise<Cart> =>
  waiting.get(isPlus)?.cart ?? AppStorage.getCartEntries(isPlus);

/** Where the stored cart is on its way into the state; nowhere while no app starts. */
let restore: 'due' | 'running' | 'done' | undefined;

export function expectRestore(): void {
  restore = 'due';
}

/** Until the stored cart is back, the state holds no more than what was added since the start. */
export const isRestoreDue = () => restore === 'due' || restore === 'running';

/** Runs a restore once in each start of the app: a second one would double the units. */
export async function restoreOnce<Result>(run: () => Promise<Result>): Promise<Result | undefined> {
  if (restore === 'running' || restore === 'done') return undefined;
  restore &&= 'running';
  try {
    return await run();
  } finally {
    restore &&= 'done';
  }
}
