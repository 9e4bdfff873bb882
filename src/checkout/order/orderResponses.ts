import { isTransportFailure } from '@/api/client/isTransportFailure';
import type { RootState } from '@/state/rootState';
import type { OrderResponse } from '../state/checkoutRecords';
import { selectCheckoutOrderId } from '../state/checkoutSelectors';

/** The checkout order's id as requests send it: empty when there is no order. */
export const orderIdOf = (state: RootState): string => selectCheckoutOrderId(state) ?? '';

class RefusedError extends Error {}

/** Throws `failureText` followed by the response's message, unless the operation succeeded. */
export function requireSuccess<Response extends Pick<OrderResponse, 'status' | 'message'>>(
  response: Response | null | undefined,
  failureText: string,
): Response {
  if (!response) throw new Error(failureText);
  const { status, message } = response;
  if (status !== 'SUCCESS') throw new RefusedError(failureText + (message ?? ''));
  return response;
}

/** Whether the server has said no. After any other failure, nobody knows what it did. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof RefusedError || !isTransportFailure(error);
