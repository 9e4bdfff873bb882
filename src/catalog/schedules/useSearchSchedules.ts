import { useEffect } from 'react';
import { GetCurrentSearchScheduleDocument } from '@/api/operations.generated';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import {
  selectHiddenCampaigns,
  selectShowHiddenCampaigns,
} from '../editorials/editorialsSelectors';
import { setSearchEditorialGroupsData } from '../editorials/editorialsSlice';
import { useScheduleQuery } from './scheduleQueries';
import { useParsedSchedule } from './useParsedSchedule';

/** Loads and polls the rows that the search screen shows before a search. */
export function useSearchSchedules() {
  const dispatch = useAppDispatch();
  const isWanted = useFeatureFlag('searchScreenCampaignWidgets');
  const name = 'useSearchSchedules';
  const query = useScheduleQuery(GetCurrentSearchScheduleDocument, { name, isWanted });
  const { editorialGroupsData, hiddenCampaignsMap } = useParsedSchedule(
    query,
    query.data?.getCurrentSearchSchedule,
    {
      name,
      showHiddenCampaigns: useAppSelector(selectShowHiddenCampaigns),
      hiddenCampaigns: useAppSelector(selectHiddenCampaigns),
    },
  );
  const hasResponse = query.data !== undefined;
  useEffect(() => {
    if (!hasResponse) return;
    dispatch(setSearchEditorialGroupsData(editorialGroupsData));
  }, [dispatch, hasResponse, editorialGroupsData]);

  return {
    refetch: query.refetch,
    isMissing: query.isMissing,
    searchHiddenCampaignsMap: hiddenCampaignsMap,
  };
}
