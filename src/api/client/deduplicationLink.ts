import { ApolloLink } from '@apollo/client';
import { type Observable, finalize, shareReplay } from 'rxjs';

/**
 * Sends a question once that several ask at the same time. Unlike the client's own way it looks at
 * the headers too: each assortment, and each customer, gets another answer.
 */
export function createSharedAnswerLink(): ApolloLink {
  const underWay = new Map<string, Observable<ApolloLink.Result>>();
  return new ApolloLink((operation, forward) => {
    const { operationName, operationType, variables } = operation;
    if (operationType !== 'query') return forward(operation);
    const { uri, headers } = operation.getContext();
    const question = JSON.stringify([uri, operationName, variables, headers]);
    const answer =
      underWay.get(question) ??
      forward(operation).pipe(
        finalize(() => underWay.delete(question)),
        shareReplay({ bufferSize: 1, refCount: true }),
      );
    underWay.set(question, answer);
    return answer;
  });
}
