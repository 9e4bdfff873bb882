import { type ErrorLike, NetworkStatus } from '@apollo/client';
import type { QueryResult } from '@/api/client/useQuery';
import {
  GetCurrentHomeScheduleDocument,
  type GetCurrentHomeScheduleQuery,
  GetCurrentNewUserHomeScheduleDocument,
  type GetCurrentNewUserHomeScheduleQuery,
  GetCurrentSuperScheduleDocument,
  type GetCurrentSuperScheduleQuery,
  useGetUserProfileQuery,
} from '@/api/operations.generated';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectProfileId } from '@/state/user/userSelectors';
import { isEmptyScheduleGroups } from '../editorials/scheduleGroups';
import { useErrorLog, useScheduleQuery } from './scheduleQueries';

interface HomeSchedule {
  rawData?: Partial<
    GetCurrentHomeScheduleQuery & GetCurrentSuperScheduleQuery & GetCurrentNewUserHomeScheduleQuery
  >;
  loadingWidgets: boolean;
  /** While a poll is in flight, `error` is cleared although no response has replaced it yet. */
  isPolling: boolean;
  refetch: QueryResult<unknown>['refetch'];
  error?: ErrorLike;
  isNewUserScheduleView: boolean;
}

const NEW_USER_SEGMENTS = ['new-user', 'nrr-new'];

/** Polls do not count as loading, so that home shows no skeleton for them. */
const isLoading = ({ loading, networkStatus }: QueryResult<unknown>) =>
  loading && networkStatus !== NetworkStatus.poll;

/** The schedule of home: that of the plus assortment, of newcomers or of everybody else. */
export function useSchedules(): HomeSchedule {
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const profile = useIsNewUserQuery(useAppSelector(selectProfileId));
  // A customer who has just signed up has no profile yet.
  const hasNoProfile = profile.error?.message.startsWith('Failed loading UserProfile by _id');
  const isNewUser =
    hasNoProfile ||
    profile.data?.getUserProfile?.segments?.some(({ id }) => NEW_USER_SEGMENTS.includes(id ?? ''));
  const isNewcomer = !isPlus && (!isLoggedIn || Boolean(isNewUser));

  const name = 'useHomeSchedules';
  const isKnown = !profile.loading;
  const plus = useScheduleQuery(GetCurrentSuperScheduleDocument, {
    name,
    isWanted: isKnown && isPlus,
  });
  const newcomer = useScheduleQuery(GetCurrentNewUserHomeScheduleDocument, {
    name,
    isWanted: isKnown && isNewcomer,
  });
  const hasNoPlan =
    Boolean(newcomer.data) && isEmptyScheduleGroups(newcomer.data?.getCurrentNewUserHomeSchedule);
  const home = useScheduleQuery(GetCurrentHomeScheduleDocument, {
    name,
    isWanted: isKnown && !isPlus && (!isNewcomer || hasNoPlan),
  });

  const chosen = isPlus ? plus : isNewcomer ? newcomer : home;
  const shown = hasNoPlan ? home : chosen;
  return {
    rawData: shown.data,
    loadingWidgets: profile.loading || isLoading(chosen) || isLoading(home),
    isPolling: shown.networkStatus === NetworkStatus.poll,
    refetch: chosen.refetch,
    error: shown.error,
    isNewUserScheduleView: isNewcomer,
  };
}

/** Fetches the profile whose segments mark a new customer; skipped without a `profileId`. */
function useIsNewUserQuery(profileId: string) {
  const query = useGetUserProfileQuery({
    variables: { getUserProfileId: profileId },
    fetchPolicy: 'no-cache',
    skip: !profileId,
  });
  useErrorLog('useGetUserProfileQuery error', query.error);
  return query;
}
