import { ApolloLink } from '@apollo/client';
import { type Observable, finalize, shareReplay } from 'rxjs';

/**
 * Shares one request among identical queries in flight. Unlike the client's `queryDeduplication` it
 * also compares headers: the response differs by assortment and by customer.
 */
export function createDeduplicationLink(): ApolloLink {
  const inFlight = new Map<string, Observable<ApolloLink.Result>>();
  return new ApolloLink((operation, forward) => {
    const { operationName, operationType, variables } = operation;
    if (operationType !== 'query') return forward(operation);
    const { uri, headers } = operation.getContext();
    const key = JSON.stringify([uri, operationName, variables, headers]);
    const response =
      inFlight.get(key) ??
      forward(operation).pipe(
        finalize(() => inFlight.delete(key)),
        shareReplay({ bufferSize: 1, refCount: true }),
      );
    inFlight.set(key, response);
    return response;
  });
}
