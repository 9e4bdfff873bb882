import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';
import { ruleOf } from './operationRules';

/**
 * Gives up on what gets no response; `fetch` itself has no timeout on some phones. The server may
 * still carry out a mutation that has timed out, as it may when the connection breaks:
 * `isTransportFailure` is true for both.
 */
export const timeoutLink = new ApolloLink((operation, forward) => {
  const { limitsMs } = ruleOf(operation.operationName);
  const { attempt = 0 } = operation.getContext();
  return forward(operation).pipe(timeout({ first: limitsMs[attempt] ?? limitsMs.at(-1) }));
});
