import { AppState } from 'react-native';
import { AppStorage } from '@/state/storage/storage';
import type { Cart } from '../cartRecords';

const WRITE_DEBOUNCE_MS = 1000;

/** The debounced write of each assortment, keyed by `isPlus`. */
const pendingWrites = new Map<boolean, { cart: Cart; timer: ReturnType<typeof setTimeout> }>();

function cancelPendingWrite(isPlus: boolean): void {
  clearTimeout(pendingWrites.get(isPlus)?.timer);
  pendingWrites.delete(isPlus);
}

export function storeCart(cart: Cart, isPlus: boolean): void {
  cancelPendingWrite(isPlus);
  void AppStorage.setCartEntries(cart, isPlus);
}

export function storeCartSoon(cart: Cart, isPlus: boolean): void {
  cancelPendingWrite(isPlus);
  pendingWrites.set(isPlus, {
    cart,
    timer: setTimeout(storeCart, WRITE_DEBOUNCE_MS, cart, isPlus),
  });
}

// Flush in the background: the process may be killed, or the page closed, without notice.
AppState.addEventListener('change', (state) => {
  if (state === 'active') return;
  for (const [isPlus, { cart }] of pendingWrites) storeCart(cart, isPlus);
});

/** An assortment's stored cart, including a write that is still pending. */
export const readStoredCart = async (isPlus: boolean): Promise<Cart> =>
  pendingWrites.get(isPlus)?.cart ?? AppStorage.getCartEntries(isPlus);

/** Gives an assortment without a stored cart that of the other one. */
export async function carryOverStoredCart(toPlus: boolean): Promise<void> {
  const own = await readStoredCart(toPlus);
  if (Object.keys(own).length === 0) storeCart(await readStoredCart(!toPlus), toPlus);
}

/** The progress of the restore; undefined until the app starts. */
let restore: 'due' | 'running' | 'done' | undefined;

export function expectRestore(): void {
  restore = 'due';
}

/** While true, the state holds only the units added since the start. */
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
