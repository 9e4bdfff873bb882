import { asyncThunksOf } from '@/state/access';
import { selectCheckoutOrderId } from './checkoutSelectors';

/** For the async actions that load or change the order in checkout. */
export const createOrderThunk = asyncThunksOf(selectCheckoutOrderId);

let last: { orderId?: unknown; end?: Promise<unknown> } = {};

/**
 * Sends the changes of an order one after another. All at once, the server could carry them out in
 * any order, and the response to an older one could replace that to the newest.
 */
export function inTurn<Result>(change: () => Result, orderId: unknown): Promise<Awaited<Result>> {
  const before = last.orderId === orderId ? last.end : undefined;
  const outcome = Promise.resolve(before).then(change) as Promise<Awaited<Result>>;
  const hasEnded = () => undefined;
  last = { orderId, end: outcome.then(hasEnded, hasEnded) };
  return outcome;
}

/** For those whose response replaces the order. */
export const createOrderChange = asyncThunksOf(selectCheckoutOrderId, inTurn);
