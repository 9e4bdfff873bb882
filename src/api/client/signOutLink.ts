import { ApolloLink } from '@apollo/client';
import { Subject, startWith, switchMap, take, throwError } from 'rxjs';
import { getState } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

/** Watched or in flight at sign-out, so the emptied cache or the restart would send them again. */
const SIGNED_IN_ONLY = new Set<string | undefined>([
  'OrderHistories',
  'getCustomerData',
  'getCustomerDataReferralCode',
]);

const signOuts = new Subject<void>();

/** Drops the responses to the queries in flight and sends them again with the current token. */
export const restartQueriesInFlight = (): void => signOuts.next();

/** Keeps a response for the customer who signed out from reaching the emptied cache. */
export const signOutLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== 'query') return forward(operation);
  const { headers } = operation.getContext();
  return signOuts.pipe(
    startWith(undefined),
    switchMap(() => {
      if (SIGNED_IN_ONLY.has(operation.operationName) && !selectIsLoggedIn(getState())) {
        return throwError(() => new Error('Nobody is signed in'));
      }
      // Later links leave their headers in the context, the old token among them.
      operation.setContext({ headers });
      return forward(operation);
    }),
    take(1),
  );
});
