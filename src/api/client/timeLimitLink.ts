import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';
import { isForHubConfig } from './isForHubConfig';

/** The first screen waits for some lookups of hubs, and their answers are short. */
const LOOKUP_LIMIT = 8000;
/** Long enough for a whole catalogue over a slow network. */
const QUERY_LIMIT = 60_000;

/**
 * Gives up a question that a server took and does not answer: not every phone would. A change is
 * never cut short, since the server may be at it whatever the app does.
 */
export const timeLimitLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== 'query') return forward(operation);
  const first = isForHubConfig(operation.operationName) ? LOOKUP_LIMIT : QUERY_LIMIT;
  return forward(operation).pipe(timeout({ first }));
});
