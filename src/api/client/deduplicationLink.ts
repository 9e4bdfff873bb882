import { ApolloLink } from '@apollo/client';
import {
  EMPTY,
  type Observable,
  Subject,
  catchError,
  defer,
  finalize,
  merge,
  repeat,
  shareReplay,
  skip,
  startWith,
  switchMap,
  take,
  takeUntil,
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
  /** The response to the same query when it was sent later, after a mutation. */
  newer: Subject<ApolloLink.Result>;
  isOutdated?: boolean;
  /** When it was sent for the last time, and how long it may then be without a response. */
  sentAt: number;
  maxSilenceMs: number;
}

export const networkChanges = new Subject<void>();

/** Call it when the phone may have another network: what was sent over the last one may be lost. */
export const repeatQueriesInFlight = (): void => networkChanges.next();

/**
 * Shares the response to identical queries. Unlike the client's `queryDeduplication` it also compares
 * headers: the response differs by assortment and by customer. A query that follows a mutation asks
 * for what this has changed, so it shares nothing from before, and its response also counts for those who
 * still wait for the older one: arriving late, that would replace what is newer.
 *
 * A request may have died without a word, so whoever asks a moment later has the query sent again,
 * and it is repeated once by itself if no response begins, and again when one to another query ends the
 * silence: the network is back. The first response counts for all, and ends the other requests.
 */
export function createDeduplicationLink(): ApolloLink {
  const inFlight = new Map<string, Shared>();
  const forget = () => inFlight.forEach((shared) => (shared.isOutdated = true));
  let lastLatencyMs = 0;
  let respondedAt = 0;
  const repeatLost = (answered: Shared) => {
    for (const shared of inFlight.values()) {
      const { asks, sentAt, maxSilenceMs } = shared;
      const isLost = sentAt > respondedAt && Date.now() - sentAt >= maxSilenceMs;
      if (isLost && shared !== answered) asks.next();
    }
    respondedAt = Date.now();
  };
  return new ApolloLink((operation, forward) => {
    const { operationName, operationType, variables } = operation;
    if (operationType !== 'query') {
      return forward(operation).pipe(tap({ next: forget, error: forget }));
    }
    const { uri, headers } = operation.getContext();
    const key = JSON.stringify([uri, operationName, variables, headers]);
    const known = inFlight.get(key);
    if (known && !known.isOutdated) {
      // On a slow network, polls would otherwise replace each request before its response can arrive.
      const patienceMs = Math.min(2 * lastLatencyMs, known.maxSilenceMs);
      if (Date.now() - known.sentAt >= patienceMs) known.asks.next();
      return known.response;
    }

    const asks = new Subject<void>();
    const newer = new Subject<ApolloLink.Result>();
    const begins = new Subject<void>();
    const onResponseBegins = (latencyMs: number) => {
      lastLatencyMs = latencyMs;
      begins.next();
      repeatLost(shared);
    };
    operation.setContext({ onResponseBegins });
    // A slow server would only become slower if each query were sent twice.
    const maxSilenceMs = Math.max(repeatDelayOf(operation), 2 * lastLatencyMs);
    const silence = timer(maxSilenceMs).pipe(takeUntil(begins));
    const repeats = merge(asks, networkChanges, silence).pipe(
      startWith(undefined),
      throttleTime(SAME_MOMENT_MS),
      skip(1),
    );
    const response = merge(
      newer,
      sendAgainOn(repeats, () => {
        shared.sentAt = Date.now();
        return forward(operation);
      }),
    ).pipe(
      take(1),
      tap((result) => known?.newer.next(result)),
      finalize(() => inFlight.get(key) === shared && inFlight.delete(key)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    const shared: Shared = { asks, newer, response, sentAt: 0, maxSilenceMs };
    inFlight.set(key, shared);
    return response;
  });
}

/**
 * Keeps the first request, which may just be slow, and the newest: more would share the bandwidth
 * until none arrives. One that fails does so for all only when no other is under way. While the first
 * is, a failed newest is sent again, ever later: the first may be lost, which only its time limit tells.
 */
function sendAgainOn(repeats: Observable<unknown>, send: () => Observable<ApolloLink.Result>) {
  let underWay = 0;
  const request = defer(() => {
    underWay += 1;
    return send().pipe(
      catchError((error: unknown) => (underWay > 1 ? EMPTY : throwError(() => error))),
      finalize(() => (underWay -= 1)),
    );
  });
  const newest = request.pipe(
    repeat({ delay: (failures) => timer(SAME_MOMENT_MS * 2 ** failures) }),
  );
  return merge(request, repeats.pipe(switchMap(() => newest)));
}
