import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { namedOperations } from '@/api/operations.generated';
import { loadBundles } from '@/cart/bundles/bundleActions';
import { loadMissingCatalogue } from '@/catalog/loadCatalogue';
import { usePoll } from '@/lib/usePoll';
import { loadActiveOrders } from '@/orders/active/loadActiveOrders';
import { fetchHubEta } from '@/session/hubLookups';
import { type AppThunk, useAppDispatch } from '@/state/access';
import { useRequest } from '@/state/useRequest';

const ETA_REFRESH_MS = 120_000;

const { Query } = namedOperations;
const REFRESHED_QUERIES = new Set<string | undefined>([
  Query.GetCurrentHomeSchedule,
  Query.GetCurrentNewUserHomeSchedule,
  Query.GetCurrentSuperSchedule,
  Query.GetCurrentCategoryScheduleFilter,
  Query.GetCurrentSearchSchedule,
  Query.GetCurrentCartSchedule,
  Query.previouslyPurchased,
  Query.GetCurrentUserSurvey,
]);

/** The first refresh comes after the interval: a change of hub fetches the estimate itself. */
export function useEtaRefresh(): void {
  const dispatch = useAppDispatch();
  usePoll(() => void dispatch(fetchHubEta()), ETA_REFRESH_MS);
}

const refreshHome =
  (client: ApolloClient): AppThunk<Promise<void>> =>
  async (dispatch) => {
    void dispatch(fetchHubEta());
    const refetch = client.refetchQueries({
      include: 'active',
      onQueryUpdated: ({ queryName }) => REFRESHED_QUERIES.has(queryName),
    });
    // Waits for all of them, or one early failure would show the skeleton for the rest.
    await Promise.allSettled([
      refetch,
      ...refetch.results,
      dispatch(loadMissingCatalogue()),
      dispatch(loadBundles()),
      dispatch(loadActiveOrders()),
    ]);
    // A frame later, when the store no longer says that the schedule is loading.
    await new Promise(requestAnimationFrame);
  };

export function usePullToRefresh() {
  const client = useApolloClient();
  const dispatch = useAppDispatch();
  const [onRefresh, refreshing] = useRequest(() => dispatch(refreshHome(client)));
  return { refreshing, onRefresh };
}
