import { ApolloLink } from '@apollo/client';
import {
  EMPTY,
  type Observable,
  Subject,
  catchError,
  finalize,
  merge,
  mergeMap,
  shareReplay,
  startWith,
  take,
  tap,
  throttleTime,
  throwError,
  timer,
} from 'rxjs';
import { repeatDelayOf } from './timeoutLink';

/** Components that open together ask for the same thing within this time. */
const SAME_MOMENT_MS = 1000;

interface Shared {
  response: Observable<ApolloLink.Result>;
  asks: Subject<void>;
  repeatDelayMs: number;
  /** When it was sent for the last time. */
  sentAt: number;
}

/**
 * Shares the response to identical queries. Unlike the client's `queryDeduplication` it also compares
 * headers: the response differs by assortment and by customer. A query that follows a mutation asks
 * for what this has changed, so it shares nothing from before.
 *
 * A request may have died without a word, so whoever asks a moment later has the query sent again,
 * and it is repeated once by itself, and once more when the first response after a silence shows that
 * the network is back. The first response counts for all, and ends the other requests.
 */
export function createDeduplicationLink(): ApolloLink {
  const inFlight = new Map<string, Shared>();
  const forget = () => inFlight.clear();
  let respondedAt = 0;
  const noteResponse = (own?: Shared) => {
    for (const shared of inFlight.values()) {
      const { asks, sentAt, repeatDelayMs } = shared;
      const isLost = sentAt > respondedAt && Date.now() - sentAt >= repeatDelayMs;
      if (isLost && shared !== own) asks.next();
    }
    respondedAt = Date.now();
  };
  return new ApolloLink((operation, forward) => {
    const { operationName, operationType, variables } = operation;
    if (operationType !== 'query') {
      return forward(operation).pipe(
        tap({ next: () => noteResponse() }),
        tap({ next: forget, error: forget }),
      );
    }
    const { uri, headers } = operation.getContext();
    const key = JSON.stringify([uri, operationName, variables, headers]);
    const known = inFlight.get(key);
    if (known) {
      known.asks.next();
      return known.response;
    }

    const asks = new Subject<void>();
    const repeatDelayMs = repeatDelayOf(operation);
    const response = merge(asks, timer(repeatDelayMs)).pipe(
      startWith(undefined),
      throttleTime(SAME_MOMENT_MS),
      tap(() => (shared.sentAt = Date.now())),
      sendEach(() => forward(operation)),
      take(1),
      tap(() => noteResponse(shared)),
      finalize(() => inFlight.get(key) === shared && inFlight.delete(key)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    const shared: Shared = { asks, response, repeatDelayMs, sentAt: 0 };
    inFlight.set(key, shared);
    return response;
  });
}

/** A request that fails does so for all only when no other is under way. */
function sendEach(send: () => Observable<ApolloLink.Result>) {
  let requests = 0;
  return mergeMap(() => {
    requests += 1;
    return send().pipe(
      catchError((error: unknown) => {
        requests -= 1;
        return requests > 0 ? EMPTY : throwError(() => error);
      }),
    );
  });
}
