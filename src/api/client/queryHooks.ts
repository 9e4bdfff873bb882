import {
  type DefaultContext,
  type ErrorLike,
  NetworkStatus,
  type ObservableQuery,
  type OperationVariables,
  type TypedDocumentNode,
  type WatchQueryFetchPolicy,
} from '@apollo/client';
import {
  useLazyQuery as useApolloLazyQuery,
  useQuery as useApolloQuery,
} from '@apollo/client/react';
import { useEffect, useMemo, useRef, useState } from 'react';
import { useStableCallback } from '@/lib/useStableCallback';

/** Both follow the hook's own runs, refetches and polls, never a cache write by another query. */
interface Callbacks<Data> {
  onCompleted?: (data: Data) => void;
  onError?: (error: ErrorLike) => void;
  /** Cannot be switched off: refetches and polls are recognised by their network status. */
  notifyOnNetworkStatusChange?: true;
}

/** Given to a lazy hook, these apply to each run that does not override them. */
interface RunOptions<Variables> {
  variables?: Variables;
  context?: DefaultContext;
  fetchPolicy?: WatchQueryFetchPolicy;
}

export type QueryHookOptions<Data, Variables extends OperationVariables> = Callbacks<Data> &
  useApolloQuery.Options<Data, Variables>;

export type LazyQueryHookOptions<Data, Variables extends OperationVariables> = Callbacks<Data> &
  RunOptions<Variables> &
  useApolloLazyQuery.Options<Data>;

interface QueryOutcome<Data> {
  data?: Data;
  error?: ErrorLike;
}

interface QueryResult<Data, Variables extends OperationVariables> {
  /** The last data for these variables; kept when a later request fails. */
  data: Data | undefined;
  error: ErrorLike | undefined;
  loading: boolean;
  networkStatus: NetworkStatus;
  /** Rejects when the request fails. */
  refetch: (variables?: Partial<Variables>) => Promise<QueryOutcome<Data>>;
  startPolling: (intervalMs: number) => void;
  stopPolling: () => void;
}

/**
 * Resolves with its own response even when run again meanwhile. Rejects on failure, unless the
 * hook's `errorPolicy` is "all"; a caller that does not await it needs no `catch`.
 */
type RunQuery<Data, Variables> = (options?: RunOptions<Variables>) => Promise<QueryOutcome<Data>>;

/** The client's query hook, with callbacks, and with data that is kept after a failure. */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { onCompleted, onError, ...options }: QueryHookOptions<Data, Variables> = {} as never,
): QueryResult<Data, Variables> {
  const watchOptions = options as useApolloQuery.Options<Data, Variables>;
  const query = useApolloQuery(document, watchOptions) as WatchedQuery<Data, Variables>;
  const report = useReport({ onCompleted, onError });
  const { observable } = query;
  const runKey = JSON.stringify([watchOptions.variables, watchOptions.skip]);
  useEffect(() => watchOwnResults(observable, report, true), [observable, report, runKey]);
  return useQueryResult(query);
}

/** The same for a query that runs when the returned function is called. */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  {
    onCompleted,
    onError,
    variables,
    context,
    ...options
  }: LazyQueryHookOptions<Data, Variables> = {},
): [RunQuery<Data, Variables>, QueryResult<Data, Variables> & { called: boolean }] {
  const [execute, query] = useApolloLazyQuery(
    document,
    options as useApolloLazyQuery.Options<Data, Variables>,
  );
  const { observable, called } = query;
  const report = useReport({ onCompleted, onError });
  useEffect(() => watchOwnResults(observable, report, false), [observable, report]);

  const latestRequest = useRef<Promise<unknown>>(undefined);
  const run = useStableCallback((overrides: RunOptions<Variables> = {}) => {
    const fetchPolicy = overrides.fetchPolicy ?? options.fetchPolicy ?? 'cache-first';
    observable.applyOptions({ fetchPolicy, initialFetchPolicy: fetchPolicy });
    const request = execute({
      variables: { ...variables, ...overrides.variables },
      context: overrides.context ?? context,
    } as never).retain() as Promise<QueryOutcome<Data>>;
    latestRequest.current = request;
    // Reported from the promise: a run that the cache resolves with unchanged data emits nothing.
    const reportIfLatest = (outcome: QueryOutcome<Data>) => {
      if (latestRequest.current === request) report(outcome);
    };
    void request.then(reportIfLatest, (error: ErrorLike) => reportIfLatest({ error }));
    return request;
  });

  const result = useQueryResult(query as WatchedQuery<Data, Variables>);
  return [run, { ...result, refetch: called ? result.refetch : refetchNothing, called }];
}

/** Before the first run there is nothing to refetch. */
const refetchNothing = async () => ({});

/** Passes an outcome to the latest callbacks, unless the component has unmounted. */
function useReport<Data>({ onCompleted, onError }: Callbacks<Data>) {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return useStableCallback(({ data, error }: QueryOutcome<Data>) => {
    if (!isMounted.current) return;
    if (error) onError?.(error);
    else if (data !== undefined) onCompleted?.(data);
  });
}

/** Reports the result of each refetch and poll, and with `includeFirst` the first result too. */
function watchOwnResults<Data, Variables extends OperationVariables>(
  observable: ObservableQuery<Data, Variables>,
  report: (outcome: QueryOutcome<Data>) => void,
  includeFirst: boolean,
): () => void {
  let isFirstPending = includeFirst;
  let isReloading = false;
  const subscription = observable.subscribe(({ loading, networkStatus, data, error }) => {
    if (!loading && (isFirstPending || isReloading)) {
      isFirstPending = false;
      // Changed options make the client emit in the middle of a render.
      queueMicrotask(() => {
        if (!subscription.closed) report({ data: data as Data | undefined, error });
      });
    }
    isReloading = networkStatus === NetworkStatus.refetch || networkStatus === NetworkStatus.poll;
  });
  return () => subscription.unsubscribe();
}

type WatchedQuery<Data, Variables extends OperationVariables> = Pick<
  QueryResult<Data, Variables>,
  'data' | 'error' | 'loading' | 'networkStatus'
> & { variables: Variables; observable: ObservableQuery<Data, Variables> };

function useQueryResult<Data, Variables extends OperationVariables>({
  observable,
  variables,
  data,
  error,
  loading,
  networkStatus,
}: WatchedQuery<Data, Variables>): QueryResult<Data, Variables> {
  // Callers list these in effect dependencies.
  const controls = useMemo(
    () => ({
      refetch: (changed?: Partial<Variables>) =>
        observable.refetch(changed).retain() as Promise<QueryOutcome<Data>>,
      startPolling: (intervalMs: number) => observable.startPolling(intervalMs),
      stopPolling: () => observable.stopPolling(),
    }),
    [observable],
  );

  const variablesKey = JSON.stringify(variables);
  const [last, setLast] = useState({ variablesKey, data });
  const isSettled = !loading && !error;
  if ((isSettled || data !== undefined) && data !== last.data) setLast({ variablesKey, data });
  const kept = !isSettled && variablesKey === last.variablesKey ? last.data : undefined;

  return { data: data ?? kept, error, loading, networkStatus, ...controls };
}
