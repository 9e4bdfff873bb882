import { isTransportFailure } from '@/api/client/isTransportFailure';
import type { RootState } from '@/state/rootState';
import type { OrderResponse } from '../state/checkoutRecords';
import { selectCheckoutOrderId } from '../state/checkoutSelectors';

type MaybeResponse = OrderResponse | null | undefined;

/** The checkout order's id as requests send it: empty when there is no order. */
export const orderIdOf = (state: RootState): string => selectCheckoutOrderId(state) ?? '';

export const isSuccessful = (
  response: MaybeResponse,
): response is OrderResponse & { status: 'SUCCESS' } => response?.status === 'SUCCESS';

class RefusedError extends Error {}

/** Throws `failureText` followed by the response's message, unless the operation succeeded. */
export function requireSuccess(response: MaybeResponse, failureText: string): OrderResponse {
  if (!response) throw new Error(failureText);
  if (!isSuccessful(response)) throw new RefusedError(failureText + (response.message ?? ''));
  return response;
}

/** Whether the server has said no. After any other failure, nobody knows what it did. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof RefusedError || !isTransportFailure(error);
