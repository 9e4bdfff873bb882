import { OrderState, isPendingState, isTerminalState } from '@/api/parsers/orders/orderState';
import type { ActiveOrderEntry } from './activeOrderRecords';

/**
 * One list without the order may be wrong, and before the first list nobody knows. Then an order that
 * has ended by its own status is over.
 */
export function isInProgress({ order, absences = 1 }: ActiveOrderEntry): boolean {
  if (absences !== 1) return absences === 0;
  return !order?.orderStatus || !isTerminalState(order.orderStatus);
}

/** Whether the history gets the order: one that was never paid only disappears. */
export function isDueInHistory(entry: ActiveOrderEntry): boolean {
  const state = entry.order?.orderStatus;
  if (!state || isInProgress(entry)) return false;
  return !isPendingState(state) && state !== OrderState.PaymentFailed;
}
