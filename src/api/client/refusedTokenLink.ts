import { ApolloLink, ServerError } from '@apollo/client';
import { type Observable, catchError, defer, of, switchMap, tap, throwError } from 'rxjs';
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

const isRefused = ({ errors }: ApolloLink.Result): boolean =>
  errors?.some(({ extensions }) => extensions?.code === REFUSED) ?? false;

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
 * refused too, the session is over, and the customer is signed out before the response arrives.
 */
export const refusedTokenLink = new ApolloLink((operation, forward) => {
  // A sign-in checks its own token.
  if (selectIsGuest(getState())) return forward(operation);
  const send = () => forward(operation).pipe(catchError(refusalOf));
  return send().pipe(
    switchMap((response) => {
      if (!isRefused(response)) return of(response);
      return defer(renewToken).pipe(
        switchMap((authorization) => {
          operation.setContext(({ headers }) => ({ headers: { ...headers, authorization } }));
          return send();
        }),
        tap((retried) => {
          if (isRefused(retried) && !selectIsGuest(getState())) dispatch(endSession());
        }),
        catchError(() => of(response)),
      );
    }),
  );
});
