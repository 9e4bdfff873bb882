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
  /** Called with each response, those of polls included. */
  onCompleted?: (data: Data) => void;
  /** Called with each failure, those of polls included. */
  onError?: (error: ErrorLike) => void;
}

export type QueryHookOptions<Data, Variables extends OperationVariables> = Callbacks<Data> &
  useApolloQuery.Options<Data, Variables>;

export type LazyQueryHookOptions<Data> = Callbacks<Data> & useApolloLazyQuery.Options<Data>;

interface QueryOutcome<Data> {
  data?: Data;
  error?: ErrorLike;
}

export interface QueryResult<Data, Variables extends OperationVariables> {
  /** The last data for these variables; kept when a later request fails. */
  data: Data | undefined;
  error: ErrorLike | undefined;
  loading: boolean;
  networkStatus: NetworkStatus;
  /** Rejects when the request fails. */
  refetch: (variables?: Partial<Variables>) => Promise<QueryOutcome<Data>>;
}

/** Resolves with its own response even when run again meanwhile; never rejects. */
type RunQuery<Data, Variables extends OperationVariables> = (options?: {
  variables?: Variables;
  context?: DefaultContext;
}) => Promise<QueryOutcome<Data>>;

/** The client's query hook, with callbacks, and with data that is kept after a failure. */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { onCompleted, onError, ...options }: QueryHookOptions<Data, Variables> = {} as never,
): QueryResult<Data, Variables> {
  const result = useApolloQuery(document, options as useApolloQuery.Options<Data, Variables>);
  return useWatchedQuery(result as WatchedQuery<Data, Variables>, { onCompleted, onError });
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
  const query = useWatchedQuery(result as WatchedQuery<Data, Variables>, { onCompleted, onError });
  const run: RunQuery<Data, Variables> = useCallback(
    (runOptions) =>
      execute(runOptions as never)
        .retain()
        .catch((error: ErrorLike) => ({ error })) as Promise<QueryOutcome<Data>>,
    [execute],
  );
  return [run, { ...query, refetch: called ? query.refetch : refetchNothing, called }];
}

/** Before the first run there is nothing to refetch. */
const refetchNothing = async () => ({});

type WatchedQuery<Data, Variables extends OperationVariables> = Omit<
  QueryResult<Data, Variables>,
  'refetch'
> & { variables: Variables; observable: ObservableQuery<Data, Variables> };

function useWatchedQuery<Data, Variables extends OperationVariables>(
  { observable, variables, data, error, loading, networkStatus }: WatchedQuery<Data, Variables>,
  { onCompleted, onError }: Callbacks<Data>,
): QueryResult<Data, Variables> {
  const report = useEffectEvent((result: ObservableQuery.Result<unknown>) => {
    if (result.loading) return;
    if (result.error) onError?.(result.error);
    else if (result.data !== undefined) onCompleted?.(result.data as Data);
  });
  useEffect(() => {
    // Changed options make the client report in the middle of a render.
    const subscription = observable.subscribe((result) => queueMicrotask(() => report(result)));
    return () => subscription.unsubscribe();
  }, [observable]);

  const refetch = useCallback(
    (changed?: Partial<Variables>) =>
      observable.refetch(changed).retain() as Promise<QueryOutcome<Data>>,
    [observable],
  );

  const variablesKey = JSON.stringify(variables);
  const [last, setLast] = useState({ variablesKey, data });
  const isSettled = !loading && !error;
  if ((isSettled || data !== undefined) && data !== last.data) setLast({ variablesKey, data });
  const kept = !isSettled && variablesKey === last.variablesKey ? last.data : undefined;

  return { data: data ?? kept, error, loading, networkStatus, refetch };
}
