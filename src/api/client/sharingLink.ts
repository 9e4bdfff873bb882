import { ApolloLink } from '@apollo/client';
import {
  type Observable,
  Subject,
  finalize,
  shareReplay,
  startWith,
  switchMap,
  take,
  tap,
} from 'rxjs';

interface Shared {
  response: Observable<ApolloLink.Result>;
  restart: Subject<void>;
  isOutdated: boolean;
}

/**
 * Shares the response to identical queries. Unlike the client's `queryDeduplication` it also compares
 * headers: the response differs by assortment and by customer. A query that follows a mutation asks
 * for what this has changed, so it is sent anew, for all who wait.
 */
export function createSharingLink(): ApolloLink {
  const inFlight = new Map<string, Shared>();
  const outdate = () => inFlight.forEach((shared) => (shared.isOutdated = true));
  return new ApolloLink((operation, forward) => {
    const { operationName, operationType, variables } = operation;
    if (operationType !== 'query') {
      return forward(operation).pipe(tap({ next: outdate, error: outdate }));
    }
    const { uri, headers } = operation.getContext();
    const key = JSON.stringify([uri, operationName, variables, headers]);
    const known = inFlight.get(key);
    if (known?.isOutdated) {
      known.isOutdated = false;
      known.restart.next();
    }
    if (known) return known.response;

    const restart = new Subject<void>();
    const response = restart.pipe(
      startWith(undefined),
      switchMap(() => forward(operation)),
      take(1),
      finalize(() => inFlight.delete(key)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    inFlight.set(key, { response, restart, isOutdated: false });
    return response;
  });
}
