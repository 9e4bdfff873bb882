import { ApolloLink } from '@apollo/client';
import {
  EMPTY,
  Subject,
  catchError,
  filter,
  map,
  merge,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { ruleOf } from './operationRules';

export const networkChanges = new Subject<void>();

/** Call it when what is in flight may be lost: the phone has another network, or the customer asks again. */
export const repeatQueriesInFlight = (): void => networkChanges.next();

/** What was sent within this time went over the new network. */
const JUST_SENT_MS = 1000;

/**
 * A request may die without a word, so a query is sent again after a silence, on a new network, and when
 * the response to another one ends a silence of the whole network. The first request, which may just be
 * slow, and the newest stay under way: more would share the bandwidth until none arrives. The first
 * response counts, and only the newest can fail.
 */
export function createRepeatingLink(): ApolloLink {
  /** Emits at each response how long the silence before it must have been to count as an outage. */
  const responses = new Subject<number>();
  let respondedAt = 0;
  let lastLatencyMs = 0;
  return new ApolloLink((operation, forward) => {
    if (operation.operationType !== 'query') return forward(operation);
    let sentAt = Date.now();
    let repetitions = 0;
    const begins = new Subject<void>();
    const onResponseBegins = (latencyMs: number) => {
      begins.next();
      responses.next(silenceMs);
      respondedAt = Date.now();
      lastLatencyMs = latencyMs;
    };
    operation.setContext({ onResponseBegins });

    // A slow server would only become slower if each query were sent twice.
    const silenceMs = Math.max(ruleOf(operation.operationName).silenceMs, 2 * lastLatencyMs);
    const age = () => Date.now() - sentAt;
    const networkIsBack = responses.pipe(
      // A short tunnel may have taken both the query and its first repetition.
      map((outageMs) => (repetitions < 2 ? silenceMs : Math.max(silenceMs, outageMs))),
      filter((outageMs) => Date.now() - respondedAt >= outageMs),
    );
    const silence = merge(
      networkChanges.pipe(map(() => silenceMs)),
      // What was sent last may still get its response.
      networkIsBack.pipe(map(() => silenceMs - age())),
    ).pipe(
      startWith(silenceMs),
      switchMap((waitMs) => timer(waitMs)),
      takeUntil(begins),
    );
    const repeats = merge(silence, networkChanges.pipe(filter(() => age() >= JUST_SENT_MS)));
    const first = forward(operation).pipe(
      catchError((error: unknown) => (repetitions > 0 ? EMPTY : throwError(() => error))),
    );
    const newest = repeats.pipe(
      tap(() => {
        sentAt = Date.now();
        repetitions += 1;
      }),
      switchMap(() => forward(operation)),
    );
    return merge(first, newest).pipe(take(1));
  });
}
