import { AppState } from 'react-native';
import { AppStorage } from '@/state/storage/storage';
import type { Cart } from '../cartRecords';
import {
  type Carts,
  carriedUnits,
  isVoucherLeft,
  returnCarriedUnits,
  switchCarts,
} from './switchCarts';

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

/** Whether all units of the other assortment's cart, if it had any, have come along to this one. */
export const isOtherCartEmpty = async (isPlus: boolean): Promise<boolean> =>
  Object.keys(await readStoredCart(!isPlus)).length === 0;

/** Stores the open cart first, which gains units: none is lost if the app is closed in between. */
export function storeCarts({ open, waiting }: Carts, isPlus: boolean): void {
  storeCart(open, isPlus);
  storeCart(waiting, !isPlus);
}

/** `switchCarts` before the restore. Resolves to the voucher if that stays with the former cart. */
export async function switchStoredCarts(toPlus: boolean, isByCustomer: boolean) {
  const [open, waiting, voucher] = await Promise.all([
    readStoredCart(!toPlus),
    readStoredCart(toPlus),
    AppStorage.getCartVoucher(),
  ]);
  const carts = switchCarts({ open, waiting }, isByCustomer);
  storeCarts(carts, toPlus);
  return isVoucherLeft({ open, waiting }, carts) ? voucher : undefined;
}

/** Gives the other assortment's cart back those of `removed` that came from it. */
export async function storeReturnedUnits(removed: Cart, isPlus: boolean): Promise<void> {
  const carried = carriedUnits(removed);
  if (Object.keys(carried).length === 0) return;
  storeCart(returnCarriedUnits(await readStoredCart(!isPlus), carried), !isPlus);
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
