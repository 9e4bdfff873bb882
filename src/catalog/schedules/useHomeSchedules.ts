import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/state/access';
import {
  selectHiddenCampaigns,
  selectShowHiddenCampaigns,
} from '../editorials/editorialsSelectors';
import {
  setEditorialGroupsData,
  setEditorialGroupsDataLoading,
} from '../editorials/editorialsSlice';
import { getErrorWidgetData } from '../editorials/getErrorWidgetData';
import { useParsedSchedule } from './useParsedSchedule';
import { useSchedules } from './useSchedules';

/** Keeps the rows of home current; an answer without rows empties it. */
export function useHomeSchedules() {
  const dispatch = useAppDispatch();
  const { rawData, error, loadingWidgets, refetch, isNewUserScheduleView } = useSchedules();
  const { editorialGroupsData, hiddenCampaignsMap } = useParsedSchedule(
    { data: rawData, error },
    rawData?.getCurrentSuperSchedule ??
      rawData?.getCurrentNewUserHomeSchedule ??
      rawData?.getCurrentHomeSchedule,
    {
      name: isNewUserScheduleView ? 'useHomeNewUserSchedules' : 'useHomeSchedules',
      showHiddenCampaigns: useAppSelector(selectShowHiddenCampaigns),
      hiddenCampaigns: useAppSelector(selectHiddenCampaigns),
      isNewUserScheduleView,
      fallback: getErrorWidgetData,
    },
  );

  useEffect(() => {
    if (!loadingWidgets) dispatch(setEditorialGroupsData(editorialGroupsData));
  }, [dispatch, loadingWidgets, editorialGroupsData]);
  useEffect(() => {
    dispatch(setEditorialGroupsDataLoading(loadingWidgets));
  }, [dispatch, loadingWidgets]);

  return { refetch, homeHiddenCampaignsMap: hiddenCampaignsMap };
}
