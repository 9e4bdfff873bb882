import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';
import type { namedOperations } from '../operations.generated';

type Operations = typeof namedOperations;
type OperationName = keyof Operations['Query'] | keyof Operations['Mutation'];

/**
 * For small requests. A phone that has changed networks may never get a response to what it sent
 * before, so it is no use to wait long.
 */
const DEFAULT_LIMIT_MS = 10_000;
/** For responses that take long over a slow network, where a second request would only compete. */
const LARGE_LIMIT_MS = 60_000;

const LIMITS_MS: Partial<Record<OperationName, number>> = {
  allCategories: LARGE_LIMIT_MS,
  dynamicProductFields: LARGE_LIMIT_MS,
  GetBundles: LARGE_LIMIT_MS,

  // A bank, a card vault or a phone company has to respond first.
  addOrder: 15_000,
  AddPaymentMethod: 15_000,
  initiateTovuPayment: 15_000,
  initTransactionPOS: 15_000,
  UpdateOrderStatus: 15_000,
  SubmitAdditionalDetails: 15_000,
  DeleteStoredCard: 15_000,
  startPhoneNumberVerification: 15_000,
  completePhoneNumberVerification: 15_000,

  // Without them screens show what they have, and a later response would change that under the
  // customer's finger.
  GetUserProfile: 4000,
  TopSortInfo: 2000,
  GetRecSpecificSkusRankings: 2000,
};

/** From the request to the end of its response. */
export const timeLimitOf = (operationName = ''): number =>
  LIMITS_MS[operationName as OperationName] ?? DEFAULT_LIMIT_MS;

/** Whether it helps to send a query again while it still has no response. */
export const isWorthRepeating = (operationName?: string): boolean =>
  timeLimitOf(operationName) < LARGE_LIMIT_MS;

/**
 * Gives up on what gets no response; `fetch` itself has no timeout on some phones. The server may
 * still carry out a mutation that has timed out, as it may when the connection breaks:
 * `isTransportFailure` is true for both.
 */
export const timeoutLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(timeout({ first: timeLimitOf(operation.operationName) })),
);
