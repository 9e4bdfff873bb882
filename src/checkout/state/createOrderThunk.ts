import { createQueue } from '@/lib/createQueue';
import { asyncThunksOf } from '@/state/access';
import { selectCheckoutOrderId } from './checkoutSelectors';

/** For the async actions that load or change the order in checkout. */
export const createOrderThunk = asyncThunksOf(selectCheckoutOrderId);

let queuedFor: unknown;
let queue = createQueue();

/**
 * Sends the changes of an order one after another. All at once, the server could carry them out in
 * any order, and the response to an older one could replace that to the newest.
 */
export function inTurn<Result>(change: () => Result, orderId: unknown): Promise<Awaited<Result>> {
  if (orderId !== queuedFor) queue = createQueue();
  queuedFor = orderId;
  return queue(change);
}

/** For the async actions whose response replaces the order. */
export const createOrderChange = asyncThunksOf(selectCheckoutOrderId, inTurn);
