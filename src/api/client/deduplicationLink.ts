import { ApolloLink } from '@apollo/client';
import { type Observable, finalize, shareReplay, tap } from 'rxjs';

/**
 * Shares one request among identical queries in flight. Unlike the client's `queryDeduplication` it
 * also compares headers: the response differs by assortment and by customer. A query that follows a
 * mutation asks for what this has changed, so it shares nothing from before.
 */
export function createDeduplicationLink(): ApolloLink {
  const inFlight = new Map<string, Observable<ApolloLink.Result>>();
  const forget = () => inFlight.clear();
  return new ApolloLink((operation, forward) => {
    const { operationName, operationType, variables } = operation;
    if (operationType !== 'query') {
      return forward(operation).pipe(tap({ next: forget, error: forget }));
    }
    const { uri, headers } = operation.getContext();
    const key = JSON.stringify([uri, operationName, variables, headers]);
    const shared = inFlight.get(key);
    if (shared) return shared;
    const response = forward(operation).pipe(
      finalize(() => inFlight.get(key) === response && inFlight.delete(key)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    inFlight.set(key, response);
    return response;
  });
}
