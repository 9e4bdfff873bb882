import { type ErrorLike, NetworkStatus } from '@apollo/client';
import { useEffect } from 'react';
import { useQuery } from '@/api/client/queryHooks';
import {
  GetUserProfileDocument,
  type GetCurrentHomeScheduleQuery,
  type GetCurrentNewUserHomeScheduleQuery,
  type GetCurrentSuperScheduleQuery,
  useGetCurrentHomeScheduleLazyQuery,
  useGetCurrentNewUserHomeScheduleLazyQuery,
  useGetCurrentSuperScheduleLazyQuery,
} from '@/api/operations.generated';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectProfileId } from '@/state/user/userSelectors';
import { isEmptyScheduleGroups } from '../editorials/scheduleGroups';
import { useScheduleQueryOptions, useScheduleVariables } from './scheduleQueries';

interface HomeSchedule {
  rawData?: Partial<
    GetCurrentHomeScheduleQuery & GetCurrentSuperScheduleQuery & GetCurrentNewUserHomeScheduleQuery
  >;
  loadingWidgets: boolean;
  /** While a poll is in flight, `error` is cleared although no response has replaced it yet. */
  isPolling: boolean;
  refetch: () => Promise<unknown>;
  error?: ErrorLike;
  isNewUserScheduleView: boolean;
}

const NEW_USER_SEGMENTS = ['new-user', 'nrr-new'];

const whileProfileLoads: HomeSchedule = {
  loadingWidgets: true,
  isPolling: false,
  refetch: async () => undefined,
  isNewUserScheduleView: false,
};

/** Polls do not count as loading, so that home shows no skeleton for them. */
const isLoading = ({
  loading,
  networkStatus,
}: {
  loading: boolean;
  networkStatus: NetworkStatus;
}) => loading && networkStatus !== NetworkStatus.poll;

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

  const options = useScheduleQueryOptions('useHomeSchedules');
  const [startHome, home] = useGetCurrentHomeScheduleLazyQuery(options);
  const [startPlus, plus] = useGetCurrentSuperScheduleLazyQuery(options);
  const [startNewcomer, newcomer] = useGetCurrentNewUserHomeScheduleLazyQuery(options);

  const place = useScheduleVariables();
  const variables = profile.loading ? undefined : place;
  const hasOwnPlan = !isEmptyScheduleGroups(newcomer.data?.getCurrentNewUserHomeSchedule);
  const isHomeShared = isNewcomer && Boolean(newcomer.data) && !hasOwnPlan;
  useEffect(() => {
    if (!variables) return;
    if (isPlus) void startPlus({ variables });
    else if (isNewcomer) void startNewcomer({ variables });
    else void startHome({ variables });
  }, [variables, isPlus, isNewcomer, startPlus, startNewcomer, startHome]);
  useEffect(() => {
    if (variables && isHomeShared) void startHome({ variables });
  }, [variables, isHomeShared, startHome]);

  if (profile.loading) return whileProfileLoads;
  const chosen = isPlus ? plus : isNewcomer ? newcomer : home;
  return {
    rawData: isNewcomer && !hasOwnPlan ? home.data : chosen.data,
    loadingWidgets: isLoading(chosen) || (isHomeShared && (!home.called || isLoading(home))),
    isPolling: chosen.networkStatus === NetworkStatus.poll,
    refetch: chosen.refetch,
    error: chosen.error,
    isNewUserScheduleView: isNewcomer,
  };
}

/** Fetches the profile whose segments mark a new customer; skipped without a `profileId`. */
const useIsNewUserQuery = (profileId: string) =>
  useQuery(GetUserProfileDocument, {
    variables: { getUserProfileId: profileId },
    fetchPolicy: 'no-cache',
    skip: !profileId,
    onError: (error) => LOG.error('useGetUserProfileQuery error', errorJson(error)),
  });
