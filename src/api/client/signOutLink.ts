import { ApolloLink } from '@apollo/client';
import { Subject, startWith, switchMap, take, throwError } from 'rxjs';
import { getState } from '@/state/access';
import { selectUserId } from '@/state/user/userSelectors';
import { ruleOf } from './operationRules';

const signOuts = new Subject<void>();

/** Call it once the store has a guest: mutations fail, and queries are sent again for the guest. */
export const endRequestsInFlight = (): void => signOuts.next();

/** Keeps the responses for a customer who has signed out from the guest or customer after them. */
export const signOutLink = new ApolloLink((operation, forward) => {
  const { headers } = operation.getContext();
  return signOuts.pipe(
    startWith(undefined),
    switchMap((_signOut, signOutCount) => {
      if (ruleOf(operation.operationName).isForCustomer && !selectUserId(getState())) {
        return throwError(() => new Error('Nobody is signed in'));
      }
      const isPersonal = operation.operationType === 'mutation' || headers?.authorization;
      // The server may have carried it out, so this must pass `isTransportFailure`.
      if (signOutCount > 0 && isPersonal) {
        return throwError(() => new Error('The customer has signed out'));
      }
      // Later links leave their headers in the context, the old token among them.
      operation.setContext({ headers });
      return forward(operation);
    }),
    take(1),
  );
});
