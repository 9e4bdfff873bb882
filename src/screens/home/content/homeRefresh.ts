import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { namedOperations } from '@/api/operations.generated';
import { loadMissingCatalogue } from '@/catalog/loadMissingCatalogue';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useStableCallback } from '@/lib/useStableCallback';
import { fetchHubEta } from '@/session/hubLookups';
import { useAppDispatch } from '@/state/access';

const ETA_REFRESH_MS = 120_000;

const { Query } = namedOperations;
const REFRESHED_QUERIES = new Set<string | undefined>([
  Query.GetCurrentHomeSchedule,
  Query.GetCurrentNewUserHomeSchedule,
  Query.GetCurrentSuperSchedule,
  Query.GetCurrentCategoryScheduleFilter,
  Query.GetCurrentSearchSchedule,
  Query.GetCurrentCartSchedule,
  Query.GetBundles,
  Query.previouslyPurchased,
  Query.GetCurrentUserSurvey,
  Query.activeOrders,
]);

/** The first refresh comes after the interval: a change of hub fetches the estimate itself. */
export function useEtaRefresh(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const timer = setInterval(() => void dispatch(fetchHubEta()), ETA_REFRESH_MS);
    return () => clearInterval(timer);
  }, [dispatch]);
}

export function usePullToRefresh() {
  const client = useApolloClient();
  const dispatch = useAppDispatch();
  const [refreshing, setRefreshing] = useState(false);

  const onRefresh = useStableCallback(() => {
    if (refreshing) return;
    setRefreshing(true);
    void dispatch(fetchHubEta());
    // Only "active" queries, which leaves out the skipped `activeOrders` of a guest.
    const refetch = client.refetchQueries({
      include: 'active',
      onQueryUpdated: ({ queryName }) => REFRESHED_QUERIES.has(queryName),
    });
    ignoreFailure(refetch);
    const requests = [...refetch.results, dispatch(loadMissingCatalogue())];
    // Waits for all of them, or one early failure would show the skeleton for the rest.
    void Promise.allSettled(requests.map((request) => Promise.resolve(request))).then(() =>
      // A frame later, when the store no longer says that the schedule is loading.
      requestAnimationFrame(() => setRefreshing(false)),
    );
  });

  return { refreshing, onRefresh };
}
