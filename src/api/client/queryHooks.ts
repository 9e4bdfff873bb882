import {
  type DefaultContext,
  type ErrorLike,
  type NetworkStatus,
  type ObservableQuery,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client';
import {
  useLazyQuery as useApolloLazyQuery,
  useQuery as useApolloQuery,
} from '@apollo/client/react';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

interface Callbacks<Data> {
  /** Called with each answer, those of polls included. */
  onCompleted?: (data: Data) => void;
  /** Called with each failure, those of polls included. */
  onError?: (error: ErrorLike) => void;
}

export type QueryHookOptions<Data, Variables extends OperationVariables> = Callbacks<Data> &
  useApolloQuery.Options<Data, Variables>;

export type LazyQueryHookOptions<Data> = Callbacks<Data> & useApolloLazyQuery.Options<Data>;

interface Answer<Data> {
  data?: Data;
  error?: ErrorLike;
}

export interface QueryResult<Data, Variables extends OperationVariables> {
  /** The last answer to these variables; a failure leaves it in place. */
  data: Data | undefined;
  error: ErrorLike | undefined;
  loading: boolean;
  networkStatus: NetworkStatus;
  /** Fails as the request does. */
  refetch: (variables?: Partial<Variables>) => Promise<Answer<Data>>;
}

/** Gives its own answer even when it is run again meanwhile, and never fails. */
type RunQuery<Data, Variables extends OperationVariables> = (options?: {
  variables?: Variables;
  context?: DefaultContext;
}) => Promise<Answer<Data>>;

/** The client's query hook, with callbacks, and with data that outlives a failure. */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { onCompleted, onError, ...options }: QueryHookOptions<Data, Variables> = {} as never,
): QueryResult<Data, Variables> {
  const result = useApolloQuery(document, options as useApolloQuery.Options<Data, Variables>);
  return useAnswers(result as WatchedQuery<Data, Variables>, { onCompleted, onError });
}

/** The same for a query that runs when the given function is called. */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { onCompleted, onError, ...options }: LazyQueryHookOptions<Data> = {},
): [RunQuery<Data, Variables>, QueryResult<Data, Variables> & { called: boolean }] {
  const [execute, result] = useApolloLazyQuery(
    document,
    options as useApolloLazyQuery.Options<Data, Variables>,
  );
  const { called } = result;
  const answers = useAnswers(result as WatchedQuery<Data, Variables>, { onCompleted, onError });
  const run: RunQuery<Data, Variables> = useCallback(
    (runOptions) =>
      execute(runOptions as never)
        .retain()
        .catch((error: ErrorLike) => ({ error })) as Promise<Answer<Data>>,
    [execute],
  );
  return [run, { ...answers, refetch: called ? answers.refetch : refetchNothing, called }];
}

/** There is nothing to ask for again before the first run. */
const refetchNothing = async () => ({});

type WatchedQuery<Data, Variables extends OperationVariables> = Omit<
  QueryResult<Data, Variables>,
  'refetch'
> & { variables: Variables; observable: ObservableQuery<Data, Variables> };

function useAnswers<Data, Variables extends OperationVariables>(
  { observable, variables, data, error, loading, networkStatus }: WatchedQuery<Data, Variables>,
  { onCompleted, onError }: Callbacks<Data>,
): QueryResult<Data, Variables> {
  const report = useEffectEvent((answer: ObservableQuery.Result<unknown>) => {
    if (answer.loading) return;
    if (answer.error) onError?.(answer.error);
    else if (answer.data !== undefined) onCompleted?.(answer.data as Data);
  });
  useEffect(() => {
    // Changed options make the client report in the middle of a render.
    const subscription = observable.subscribe((answer) => queueMicrotask(() => report(answer)));
    return () => subscription.unsubscribe();
  }, [observable]);

  const refetch = useCallback(
    (changed?: Partial<Variables>) => observable.refetch(changed).retain() as Promise<Answer<Data>>,
    [observable],
  );

  const asked = JSON.stringify(variables);
  const [last, setLast] = useState({ asked, data });
  const isSettled = !loading && !error;
  if ((isSettled || data !== undefined) && data !== last.data) setLast({ asked, data });
  const kept = !isSettled && asked === last.asked ? last.data : undefined;

  return { data: data ?? kept, error, loading, networkStatus, refetch };
}
