import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';
import { isForHubConfig } from './isForHubConfig';

/** Short, because the first screen waits for hub lookups and their responses are small. */
const HUB_LOOKUP_TIMEOUT_MS = 8000;
/** Long enough for a whole catalogue over a slow network. */
const DEFAULT_TIMEOUT_MS = 60_000;

/**
 * `fetch` has no timeout on some phones. The server may still carry out a mutation that has timed
 * out, as it may when the connection breaks: `isTransportFailure` is true for both.
 */
export const timeoutLink = new ApolloLink((operation, forward) => {
  const first = isForHubConfig(operation.operationName)
    ? HUB_LOOKUP_TIMEOUT_MS
    : DEFAULT_TIMEOUT_MS;
  return forward(operation).pipe(timeout({ first }));
});
