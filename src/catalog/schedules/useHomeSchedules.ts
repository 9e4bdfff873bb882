import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/state/access';
import type { ParsedSchedule } from '../editorials/editorialRecords';
import {
  selectHiddenCampaigns,
  selectShowHiddenCampaigns,
} from '../editorials/editorialsSelectors';
import {
  setEditorialGroupsData,
  setEditorialGroupsDataLoading,
} from '../editorials/editorialsSlice';
import { WidgetTypes } from '../editorials/widgetTypes';
import { fetchSponsoredProductsForHome } from '../sponsored/fetchSponsoredProducts';
import { useParsedSchedule } from './useParsedSchedule';
import { useSchedules } from './useSchedules';

const errorWidgetData: ParsedSchedule = {
  editorialGroupsData: {
    containers: [
      {
        containerType: WidgetTypes.VOND_ERROR_BANNER,
        campaignsWidgetData: [],
        editorialId: 'ERROR_WIDGET',
      },
    ],
    campaignsScreenData: {},
    isNewUserScheduleView: false,
  },
  hiddenCampaignsMap: {},
};

/** The error row that home shows when it has no schedule. */
export const getErrorWidgetData = () => errorWidgetData;

/** Loads and polls the rows of home; a response without rows empties it. */
export function useHomeSchedules() {
  const dispatch = useAppDispatch();
  const { rawData, error, loadingWidgets, isPolling, refetch, isNewUserScheduleView } =
    useSchedules();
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
    if (loadingWidgets || isPolling) return;
    dispatch(setEditorialGroupsData(editorialGroupsData));
    dispatch(fetchSponsoredProductsForHome(editorialGroupsData.containers));
  }, [dispatch, loadingWidgets, isPolling, editorialGroupsData]);
  useEffect(() => {
    dispatch(setEditorialGroupsDataLoading(loadingWidgets));
  }, [dispatch, loadingWidgets]);

  return { refetch, homeHiddenCampaignsMap: hiddenCampaignsMap };
}
