import { useEffect } from 'react';
import { useGetCurrentSearchScheduleLazyQuery } from '@/api/operations.generated';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import {
  selectHiddenCampaigns,
  selectShowHiddenCampaigns,
} from '../editorials/editorialsSelectors';
import { setSearchEditorialGroupsData } from '../editorials/editorialsSlice';
import { useScheduleQueryOptions, useScheduleVariables } from './scheduleQueries';
import { useParsedSchedule } from './useParsedSchedule';

/** Keeps the rows current that search shows before anything is searched. */
export function useSearchSchedules() {
  const dispatch = useAppDispatch();
  const isEnabled = useFeatureFlag('searchScreenCampaignWidgets');
  const name = 'useSearchSchedules';
  const [start, query] = useGetCurrentSearchScheduleLazyQuery(
    useScheduleQueryOptions(name, isEnabled),
  );
  const variables = useScheduleVariables();
  useEffect(() => {
    if (isEnabled && variables) void start({ variables });
  }, [isEnabled, variables, start]);

  const { editorialGroupsData, hiddenCampaignsMap } = useParsedSchedule(
    query,
    query.data?.getCurrentSearchSchedule,
    {
      name,
      showHiddenCampaigns: useAppSelector(selectShowHiddenCampaigns),
      hiddenCampaigns: useAppSelector(selectHiddenCampaigns),
    },
  );
  useEffect(() => {
    if (!editorialGroupsData.containers.length) return;
    dispatch(setSearchEditorialGroupsData(editorialGroupsData));
  }, [dispatch, editorialGroupsData]);

  return { refetch: query.refetch, searchHiddenCampaignsMap: hiddenCampaignsMap };
}
