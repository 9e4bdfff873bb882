import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';
import { isForHubConfig } from './isForHubConfig';

/** Short, because the first screen waits for hub lookups and their responses are small. */
const HUB_LOOKUP_TIMEOUT_MS = 8000;
/** Long enough for a whole catalogue over a slow network. */
const QUERY_TIMEOUT_MS = 60_000;

/**
 * Times out queries, since `fetch` has no timeout on some phones. Mutations never time out: the
 * server may still carry them out.
 */
export const timeoutLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== 'query') return forward(operation);
  const first = isForHubConfig(operation.operationName) ? HUB_LOOKUP_TIMEOUT_MS : QUERY_TIMEOUT_MS;
  return forward(operation).pipe(timeout({ first }));
});
