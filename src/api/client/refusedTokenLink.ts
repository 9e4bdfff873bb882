import { ApolloLink, ServerError } from '@apollo/client';
import {
  EMPTY,
  type Observable,
  catchError,
  defaultIfEmpty,
  defer,
  of,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
import { dispatch, getState } from '@/state/access';
import { endSession } from '@/state/session/sessionSlice';
import { getAuthTokenOrThrow } from '@/state/user/authToken';
import { selectIsGuest } from '@/state/user/userSelectors';

const REFUSED = 'UNAUTHENTICATED';

/** What the sign-in service says of an account that was blocked or deleted. */
const ENDED = new Set([
  'auth/user-disabled',
  'auth/user-not-found',
  'auth/user-token-expired',
  'auth/invalid-user-token',
]);

/** A longer path names one refused field of a request that the server has carried out. */
const isRefused = ({ errors }: ApolloLink.Result): boolean =>
  errors?.some(({ extensions, path = [] }) => extensions?.code === REFUSED && path.length < 2) ??
  false;

/** A response with the status 401 as the GraphQL error that other servers send. */
function refusalOf(error: unknown): Observable<ApolloLink.Result> {
  if (!ServerError.is(error) || error.statusCode !== 401) return throwError(() => error);
  return of({ errors: [{ message: error.message, extensions: { code: REFUSED } }] });
}

/** Undefined when the sign-in service no longer knows the customer; rejects without a network. */
const renewToken = (): Promise<string | undefined> =>
  getAuthTokenOrThrow({ forceRefresh: true }).catch((error: { code?: string }) => {
    if (error.code && ENDED.has(error.code)) return undefined;
    throw error;
  });

/**
 * A refused token may just be old, so the request is sent once more with a new one. When that is
 * refused too, or there is none, the session is over: the customer is signed out, which also ends
 * this request (`signOutLink`) and any other that was refused meanwhile.
 */
export const refusedTokenLink = new ApolloLink((operation, forward) => {
  // A sign-in checks its own token.
  if (selectIsGuest(getState())) return forward(operation);
  const send = () => forward(operation).pipe(catchError(refusalOf));
  return send().pipe(
    switchMap((response) => {
      if (!isRefused(response)) return of(response);
      return defer(renewToken).pipe(
        // Only here: if the second response is lost, the server may have carried out the request.
        catchError(() => EMPTY),
        switchMap((authorization) => {
          if (!authorization) return of(response);
          operation.setContext(({ headers }) => ({ headers: { ...headers, authorization } }));
          return send();
        }),
        tap((last) => {
          if (isRefused(last)) dispatch(endSession());
        }),
        defaultIfEmpty(response),
      );
    }),
  );
});
