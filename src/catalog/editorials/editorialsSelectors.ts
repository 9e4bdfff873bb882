import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/state/rootState';
import { WidgetTypes } from './widgetTypes';

export const selectEditorialGroupsData = (state: RootState) => state.editorials.editorialGroupsData;
export const selectCategoryEditorialGroupsData = (state: RootState) =>
  state.editorials.categoryEditorialGroupsData;
export const selectSearchEditorialGroupsData = (state: RootState) =>
  state.editorials.searchEditorialGroupsData;
export const selectActiveOrderEditorialGroupsData = (state: RootState) =>
  state.editorials.activeOrderEditorialGroupsData;

export const selectHomeContainers = (state: RootState) =>
  selectEditorialGroupsData(state).containers;
export const selectCategoryContainers = (state: RootState) =>
  selectCategoryEditorialGroupsData(state).containers;
export const selectSearchContainers = (state: RootState) =>
  selectSearchEditorialGroupsData(state).containers;
export const selectActiveOrderContainers = (state: RootState) =>
  selectActiveOrderEditorialGroupsData(state).containers;
export const selectCartContainers = (state: RootState) =>
  state.editorials.cartEditorialGroupsData.containers;

export const selectEditorialGroupsDataLoading = (state: RootState) =>
  state.editorials.editorialGroupsDataLoading;
export const selectAreSchedulesMissing = (state: RootState) => state.editorials.areSchedulesMissing;
export const selectCampaignsScreenData = (state: RootState) => state.editorials.campaignsScreenData;
export const selectShowHiddenCampaigns = (state: RootState) => state.editorials.showHiddenCampaigns;
export const selectHiddenCampaigns = (state: RootState) => state.editorials.hiddenCampaigns;
export const selectPollIntervalEditorials = (state: RootState) =>
  state.editorials.settings.pollInterval;
export const selectCurrentUserSurvey = (state: RootState) => state.editorials.currentUserSurvey;

export const selectTopSort = (state: RootState) => state.editorials.topSort;
/** Whether the products of a pressed campaign are still being ranked. */
export const selectIsRankingCampaign = (state: RootState, id: string) =>
  selectTopSort(state).loading && selectTopSort(state).campaignId === id;
export const selectTopSortData = (state: RootState) => selectTopSort(state).data;

export const selectTopSortInfoByCampaignId = (state: RootState, campaignId: string) =>
  selectTopSortData(state)[campaignId];

export const selectEditorialId = (_state: RootState, editorialId: string) => editorialId;

/** A row and its index on its screen; the cart's rows are not searched. */
export const selectContainerByEditorialId = createSelector(
  [
    selectHomeContainers,
    selectSearchContainers,
    selectCategoryContainers,
    selectActiveOrderContainers,
    selectEditorialId,
  ],
  (home, search, category, activeOrder, editorialId) => {
    for (const containers of [home, search, category, activeOrder]) {
      const containerIndex = containers.findIndex((row) => row.editorialId === editorialId);
      const container = containers[containerIndex];
      if (container) return { container, containerIndex };
    }
    return undefined;
  },
);

/** Whether a row of any screen holds the campaign now; its record outlives its rows. */
export const selectIsCampaignScheduled = (state: RootState, campaignId: string): boolean =>
  [
    selectHomeContainers,
    selectSearchContainers,
    selectCategoryContainers,
    selectActiveOrderContainers,
    selectCartContainers,
  ].some((selectRows) =>
    selectRows(state).some((row) => row.campaignsWidgetData.some(({ id }) => id === campaignId)),
  );

/** Whether a campaign's sheet can be opened. Hidden campaigns are in no row, but do run. */
export const selectIsCampaignRunning = (state: RootState, campaignId: string): boolean =>
  Object.hasOwn(selectCampaignsScreenData(state), campaignId) &&
  (selectIsCampaignScheduled(state, campaignId) || campaignId in selectHiddenCampaigns(state));

export const selectActiveOrderEditorialsLoading = (state: RootState) =>
  state.editorials.activeOrderEditorialsLoading;
const selectActiveOrderContainer = (type: WidgetTypes) => (state: RootState) =>
  selectActiveOrderContainers(state).find(({ containerType }) => containerType === type);
export const selectDeeplinkContainer = selectActiveOrderContainer(WidgetTypes.DEEPLINK);
export const selectActiveOrderSurveyContainer = selectActiveOrderContainer(
  WidgetTypes.SURVEYS_WIDGET,
);
