import {
  type ErrorLike,
  NetworkStatus,
  type ObservableQuery,
  type OperationVariables,
  type TypedDocumentNode,
} from '@apollo/client';
import { useQuery as useApolloQuery } from '@apollo/client/react';
import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useEffect, useState } from 'react';
import { useAskOnNewNetwork } from './useAskOnNewNetwork';

export type QueryHookOptions<Data, Variables extends OperationVariables> = useApolloQuery.Options<
  Data,
  Variables
> & {
  /** Asks again whenever the screen comes back to the front. */
  refetchOnFocus?: boolean;
};

export interface QueryResult<Data> {
  /** The last data for these variables: kept when a later request fails, gone once skipped. */
  data: Data | undefined;
  error: ErrorLike | undefined;
  loading: boolean;
  /** Tells the first load from a refetch or a poll. */
  networkStatus: NetworkStatus;
  /** Asks again, unless skipped. Resolves with the failure, if any, which `error` has too. */
  refetch: () => Promise<ErrorLike | undefined>;
}

/** What a screen shows. `skip` it while there is nobody to ask for. */
export function useQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  { refetchOnFocus = false, ...options }: QueryHookOptions<Data, Variables> = {} as never,
): QueryResult<Data> {
  const watchOptions = options as useApolloQuery.Options<Data, Variables>;
  const skip = Boolean(watchOptions.skip);
  const query = useApolloQuery(document, watchOptions);
  const { observable, error } = query;
  // The client goes on reporting a request that a skip has interrupted.
  const loading = !skip && query.loading;
  const networkStatus = skip ? NetworkStatus.ready : query.networkStatus;

  const refetch = useCallback(
    async () => (skip ? undefined : refetchQuietly(observable)),
    [observable, skip],
  );

  useAskOnNewNetwork(!skip && Boolean(error), () => void refetch());

  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!refetchOnFocus) return undefined;
    return navigation?.addListener('focus', () => {
      // A screen that has just been opened is still loading for the first time.
      if (!observable.getCurrentResult().loading) void refetch();
    });
  }, [navigation, observable, refetch, refetchOnFocus]);

  const key = skip ? '' : JSON.stringify(observable.variables ?? {});
  const data = useOwnData(query.data as Data | undefined, key, !loading && !error);
  return { data, error, loading, networkStatus, refetch };
}

const refetchQuietly = (observable: {
  refetch: ObservableQuery['refetch'];
}): Promise<ErrorLike | undefined> =>
  observable
    .refetch()
    .retain()
    .then(
      () => undefined,
      (error: ErrorLike) => error,
    );

/** The client keeps the data of before a skip, and drops that of before a failure. */
function useOwnData<Data>(latest: Data | undefined, key: string, isSettled: boolean) {
  const [kept, setKept] = useState({
    key,
    data: latest,
    beforeSkip: undefined as Data | undefined,
  });
  const isOutdated = !key || (latest === kept.beforeSkip && !isSettled);
  const current = isOutdated ? undefined : latest;
  const data = current ?? (!isSettled && key === kept.key ? kept.data : undefined);
  const beforeSkip = key ? kept.beforeSkip : latest;
  if (key !== kept.key || data !== kept.data || beforeSkip !== kept.beforeSkip) {
    setKept({ key, data, beforeSkip });
  }
  return data;
}
