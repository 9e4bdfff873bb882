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
/**
 * Shorter for a change, such as a tip: the customer waits for it, and it is sent once more. The second
 * time the network may just be slow, so that `DEFAULT_LIMIT_MS` applies.
 */
const CHANGE_LIMIT_MS = 6000;
/** For responses that take long over a slow network. */
const LARGE_LIMIT_MS = 60_000;

const LIMITS_MS: Partial<Record<OperationName, number>> = {
  allCategories: LARGE_LIMIT_MS,
  dynamicProductFields: LARGE_LIMIT_MS,
  GetBundles: LARGE_LIMIT_MS,

  // Never sent twice, and the checkout asks for the payment's status meanwhile.
  initiateTovuPayment: 60_000,
  initTransactionPOS: 60_000,

  // A bank, a card vault or a phone company has to respond first.
  addOrder: 15_000,
  AddPaymentMethod: 15_000,
  UpdateOrderStatus: 15_000,
  SubmitAdditionalDetails: 15_000,
  DeleteStoredCard: 15_000,
  startPhoneNumberVerification: 15_000,
  completePhoneNumberVerification: 15_000,
  // Never sent twice.
  AddUserAddress: 15_000,
  SubmitSupport: 15_000,

  // Without them screens show what they have, and a later response would change that under the
  // customer's finger.
  GetUserProfile: 4000,
  TopSortInfo: 2000,
  GetRecSpecificSkusRankings: 2000,
  // A correction of the cart waits for them, and is told only within `HUB_CHANGE_WINDOW_MS`.
  getProductTitlesBySku: 4000,
};

/** From the request to the end of its response. */
function timeLimitOf(operation: ApolloLink.Operation): number {
  const { operationName = '', operationType } = operation;
  const isFirstChange = operationType === 'mutation' && !operation.getContext().isRetry;
  return (
    LIMITS_MS[operationName as OperationName] ??
    (isFirstChange ? CHANGE_LIMIT_MS : DEFAULT_LIMIT_MS)
  );
}

/** How long a query is without a response before it is sent again: later if that would compete. */
export const repeatDelayOf = (operation: ApolloLink.Operation): number =>
  timeLimitOf(operation) === LARGE_LIMIT_MS ? 8000 : 4000;

export const isSmallChange = (operation: ApolloLink.Operation): boolean =>
  timeLimitOf(operation) === CHANGE_LIMIT_MS;

/**
 * Gives up on what gets no response; `fetch` itself has no timeout on some phones. The server may
 * still carry out a mutation that has timed out, as it may when the connection breaks:
 * `isTransportFailure` is true for both.
 */
export const timeoutLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(timeout({ first: timeLimitOf(operation) })),
);
